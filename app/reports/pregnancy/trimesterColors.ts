import type { Palette } from '@/core/design/palettes';

/** A colour for each trimester, in their order. */
export const trimesterColors = ({ home }: Palette) =>
  [home.peach, home.accent, home.lilac] as const;

/** Softer ones for what lies behind a chart. */
export const trimesterBands = ({ home, reportHero }: Palette) =>
  [reportHero.doctor, home.accentSoft, home.lilacSoft] as const;
