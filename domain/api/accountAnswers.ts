import { z } from 'zod';
import { dateKey } from './dateKey';

export const pregnancyDating = z.discriminatedUnion('method', [
  z.object({ method: z.literal('lmp'), date: dateKey }),
  z.object({ method: z.literal('due_date'), date: dateKey }),
  z.object({
    method: z.literal('gestational_age'),
    weeks: z.int().min(0).max(42),
    days: z.int().min(0).max(6),
    asOf: dateKey,
  }),
  z.object({ method: z.literal('unknown') }),
]);

const yesNoUndisclosed = z.enum(['yes', 'no', 'undisclosed']);

/**
 * What she answered in onboarding and in her health profile, as codes. Every field may be absent;
 * fields that are not named here are kept as they come.
 */
export const accountAnswers = z.looseObject({
  selfUse: z.enum(['self', 'partner']).optional(),
  goals: z
    .array(
      z.enum([
        'track_cycle',
        'conceive',
        'track_pregnancy',
        'perimenopause',
        'wellbeing',
        'weight',
        'relationship',
        'discharge',
        'contraception',
        'pcos',
        'mood',
        'sleep',
        'orgasm',
      ]),
    )
    .optional(),
  birthYearJalali: z.int().min(1320).optional(),
  firstPregnancy: yesNoUndisclosed.optional(),
  postpartumStatus: z.enum(['postpartum', 'breastfeeding', 'none', 'undisclosed']).optional(),
  interests: z
    .array(
      z.enum([
        'wellbeing',
        'weight',
        'relationship',
        'discharge',
        'contraception',
        'pcos',
        'mood',
        'sleep',
        'orgasm',
        'fetal_development',
        'pregnancy_changes',
        'birth_preparation',
        'conception_preparation',
      ]),
    )
    .optional(),
  cycleRegularity: z.enum(['regular', 'irregular', 'unknown']).optional(),
  lastPeriodStart: dateKey.nullable().optional(),
  lastMenstrualPeriod: dateKey.nullable().optional(),
  bleedingLength: z.int().min(1).max(365).nullable().optional(),
  cycleLength: z.int().min(1).max(365).nullable().optional(),
  cyclePredictionMode: z.string().optional(),
  periodPredictionMode: z.string().optional(),
  showOvulation: z.boolean().optional(),
  showFertileWindow: z.boolean().optional(),
  contraception: z
    .enum([
      'none',
      'combined',
      'progestin',
      'implant_injection',
      'hormonal_iud',
      'copper_iud',
      'condom',
      'undisclosed',
    ])
    .optional(),
  stoppedContraception: z.enum(['none', 'hormonal', 'non_hormonal', 'undisclosed']).optional(),
  conceiveDuration: z
    .enum(['just_started', 'under_six_months', 'six_to_twelve_months', 'over_twelve_months'])
    .optional(),
  perimenopauseSymptoms: z
    .array(
      z.enum([
        'hot_flashes',
        'night_sweats',
        'sleep',
        'mood',
        'irregular_timing',
        'bleeding_change',
        'none',
      ]),
    )
    .optional(),
  conditions: z
    .array(
      z.enum([
        'yeast',
        'uti',
        'bacterial_vaginosis',
        'pcos',
        'endometriosis',
        'fibroids',
        'unknown',
        'none',
      ]),
    )
    .optional(),
  periodReminder: z.boolean().optional(),
  fertileReminder: z.boolean().optional(),
  checkInReminder: z.boolean().optional(),
  pregnancyReminder: z.boolean().optional(),
  cycleEffects: z.array(z.enum(['sleep', 'skin', 'energy', 'appetite', 'mood', 'none'])).optional(),
  moodEffects: z
    .array(z.enum(['mood_swings', 'anxiety', 'fatigue', 'irritability', 'low_mood', 'pmdd']))
    .optional(),
  heightCm: z.number().min(120).max(210).optional(),
  weightKg: z.number().min(30).max(150).optional(),
  sleepGoals: z
    .array(z.enum(['earlier', 'continuous', 'refreshed', 'quality', 'routine']))
    .optional(),
  sleepDuration: z
    .enum(['under_six', 'six_seven', 'seven_nine', 'nine_ten', 'over_ten'])
    .optional(),
  periodFeeling: z.enum(['mixed', 'embarrassed', 'dislike', 'curious', 'comfortable']).optional(),
  periodKnowledge: z.enum(['expert', 'some', 'little', 'none']).optional(),
  dischargeAwareness: z.boolean().optional(),
  relationshipContent: z.boolean().optional(),
  /** Answer keys, such as "goals.0", that she skipped. */
  skippedAnswers: z.array(z.string().max(100)).max(200).optional(),
  pregnancyDating: pregnancyDating.optional(),
});
export type AccountAnswers = z.infer<typeof accountAnswers>;
