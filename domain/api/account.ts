import { z } from 'zod';
import { experienceOrder } from '../experience';
import { type AccountAnswers, accountAnswers, pregnancyDating } from './accountAnswers';
import { dataClass } from './dataClass';
import { dateKey } from './dateKey';
import { refusedAs } from './refusedAs';
import { shownLine } from './shownText';

const experienceMode = z.enum(experienceOrder);
const expectedRevision = z.int().min(0);

const pregnancyExit = z.object({
  reason: z.enum(['birth', 'ended', 'correction']),
  date: dateKey,
});

const contextFields = z.object({
  mode: experienceMode,
  lifeStage: z.enum([
    'pregnancy',
    'hormonal',
    'perimenopause',
    'postpartum',
    'breastfeeding',
    'natural',
  ]),
  hormonalMethod: z.enum(['none', 'combined', 'progestin', 'implant_injection', 'hormonal_iud']),
  pregnancyDating: refusedAs('INVALID_PREGNANCY_DATING', pregnancyDating).nullish(),
  lastMenstrualPeriod: dateKey.nullish(),
  /** Only in a change that leaves a pregnancy. */
  pregnancyExit: refusedAs('INVALID_PREGNANCY_EXIT', pregnancyExit).nullish(),
  /** 0 while the account has no context. */
  expectedRevision,
  effectiveFrom: dateKey,
});
export type AccountContextChange = z.infer<typeof contextFields>;

export const saveContextRequest = contextFields.extend({ dataClass });

const mostLevels = 10;
/** What is nested without end can be read, but not written down. */
const isShallow = (value: unknown, level = 1): boolean =>
  typeof value !== 'object' ||
  value === null ||
  (level <= mostLevels && Object.values(value).every((part) => isShallow(part, level + 1)));

export const saveOnboardingRequest = z.object({
  expectedRevision,
  schemaVersion: z.literal(1),
  step: z.string().max(100),
  answers: refusedAs(
    'INVALID_ANSWERS',
    accountAnswers.refine((answers) => isShallow(answers)),
  ),
  dataClass,
  context: contextFields.optional(),
});
export type SaveOnboardingRequest = z.infer<typeof saveOnboardingRequest>;

export const completeOnboardingRequest = z.object({ expectedRevision });

export const saveProfileRequest = z.object({
  expectedRevision,
  /** Empty takes the name away again. */
  displayName: z.string('INVALID_NAME').overwrite(shownLine).trim().max(80, 'INVALID_NAME'),
});

export const saveSettingsRequest = z.object({
  expectedRevision,
  theme: z.enum(['system', 'light', 'dark']),
});

export const deleteHealthDataRequest = z.object({
  confirmation: z.literal('DELETE_HEALTH_DATA'),
});

export type AccountContext = {
  /** Names the stretch of her life; periods of one stretch are predicted together. */
  id: string;
  revision: number;
  mode: z.infer<typeof experienceMode>;
  lifeStage: AccountContextChange['lifeStage'];
  hormonalMethod: AccountContextChange['hormonalMethod'];
  pregnancyDating: z.infer<typeof pregnancyDating> | null;
  lastMenstrualPeriod: string | null;
  pregnancyExit: z.infer<typeof pregnancyExit> | null;
  effectiveFrom: string;
};

export type AccountProfile = { userId: string; displayName: string; revision: number };

export type AccountSettings = { revision: number; theme?: 'system' | 'light' | 'dark' };

export type AccountIdentity = { provider: 'phone' | 'google'; contact?: string };

export type Account = {
  phase: 'needsOnboarding' | 'authenticated';
  usage: 'self' | 'partner';
  profile: AccountProfile;
  identities: AccountIdentity[];
  /** Absent until the first one is saved. */
  context?: AccountContext;
  settings: AccountSettings;
};

export type ServerConfiguration = { healthDataMode: 'real' };

type SavedExperience = { revision: number; answers: AccountAnswers };

export type OnboardingRecord = {
  revision: number;
  /** The last saved step, "partner" or "complete". */
  step: string;
  answers: AccountAnswers;
  completedAt: string | null;
  /** The answers that she gave in each mode, kept while she is in another one. */
  savedExperiences: Partial<Record<AccountContext['mode'], SavedExperience>>;
};
