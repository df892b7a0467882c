import { cycle } from './cycle';
import { fertile } from './fertile';
import { perimenopause } from './perimenopause';
import { period } from './period';
import { pms } from './pms';
import { pregnancy } from './pregnancy';
import { ttc } from './ttc';

/** By the name of the file; the ground is left out, the app draws its own behind them. */
export const onboarding: Record<string, () => string> = {
  'cycle-scarf': cycle,
  'ttc-scarf': ttc,
  'pregnancy-scarf': pregnancy,
  perimenopause,
  'phase-period': period,
  'phase-fertile': fertile,
  'phase-pms': pms,
};
