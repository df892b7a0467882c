const text = (fontSize: number, lineHeight: number) => ({ fontSize, lineHeight });

export const typography = {
  title: text(26, 44),
  subtitle: text(20, 34),
  body: text(16, 30),
  caption: text(13, 24),
} as const;

/** Today, the dashboards of the modes, reports and most cards. */
export const homeTypography = {
  greeting: text(26, 40),
  wheelHeadline: text(25, 38),
  brand: text(20, 32),
  heading: text(18, 30),
  body: text(14, 24),
  caption: text(12, 20),
  tiny: text(11, 18),
  dial: text(52, 68),
  forecast: text(22, 34),
} as const;

/** The library, its reader and the pages of the settings. */
export const readingTypography = {
  title: text(28, 44),
  hero: text(22, 36),
  heading: text(18, 30),
  body: text(15, 28),
  card: text(13, 24),
  caption: text(12, 22),
  meta: text(11, 20),
  reply: text(15, 31),
  readerSmall: text(15, 32),
  reader: text(17, 36),
  readerLarge: text(21, 42),
} as const;

export const calendarTypography = {
  heading: text(20, 34),
  day: text(20, 30),
  body: text(16, 28),
  caption: text(13, 24),
  weekday: text(10, 18),
  marker: text(9, 14),
  mini: text(9, 16),
} as const;
