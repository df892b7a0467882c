import type { StoryPhase } from 'domain/api/content';
import type { ExperienceMode } from 'domain/experience';
import cycle from '@/assets/onboarding/cycle-scarf.webp';
import fertile from '@/assets/onboarding/phase-fertile.webp';
import period from '@/assets/onboarding/phase-period.webp';
import pms from '@/assets/onboarding/phase-pms.webp';
import pregnancy from '@/assets/onboarding/pregnancy-scarf.webp';
import ttc from '@/assets/onboarding/ttc-scarf.webp';
import type { FilledIcon } from '@/core/widgets/icons';

/** A mode, or a phase of the cycle. */
export type SceneKind = Exclude<ExperienceMode, 'perimenopause'> | StoryPhase;

type Scene = { image: number; label: string; icon: FilledIcon; tone: StoryPhase };

export const scenes: Record<SceneKind, Scene> = {
  cycle: {
    image: cycle,
    label: 'زن با شال آزاد رز در حال ثبت حال روزانه در دفتر چرخه',
    icon: 'goalCycle',
    tone: 'period',
  },
  ttc: {
    image: ttc,
    label: 'زن با شال آزاد هلویی در مسیر آمادگی برای بارداری',
    icon: 'goalPregnancy',
    tone: 'fertile',
  },
  pregnancy: {
    image: pregnancy,
    label: 'زن باردار با شال آزاد یاسی، دست‌ها روی شکم',
    icon: 'goalPregnancy',
    tone: 'pms',
  },
  period: {
    image: period,
    label: 'زن با شال آزاد رز و کیسهٔ آب گرم روی لباس در حال استراحت',
    icon: 'period',
    tone: 'period',
  },
  other: {
    image: cycle,
    label: 'زن با شال آزاد رز در حال مرور دفتر چرخه',
    icon: 'otherPhase',
    tone: 'other',
  },
  fertile: {
    image: fertile,
    label: 'زن با شال آزاد هلویی و لباس سبز در حال مرور تاریخ‌های چرخه',
    icon: 'fertile',
    tone: 'fertile',
  },
  pms: {
    image: pms,
    label: 'زن با شال آزاد یاسی، پتو و لیوان در دست در حال استراحت',
    icon: 'pms',
    tone: 'pms',
  },
};
