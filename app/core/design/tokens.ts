/** Insets, margins and gaps. */
export const spacing = { xs: 4, sm: 8, md: 12, lg: 16, xl: 20, xxl: 32, xxxl: 44 } as const;

export const radius = { sm: 10, md: 16, lg: 20, xl: 28, pill: 999 } as const;

/** The typeface has one family a weight: a text is made bolder by its family, never by `fontWeight`. */
export const font = {
  regular: 'Vazirmatn_400Regular',
  medium: 'Vazirmatn_500Medium',
  semibold: 'Vazirmatn_600SemiBold',
  bold: 'Vazirmatn_700Bold',
} as const;

export type TextWeight = keyof typeof font;

export const shadow = {
  card: {
    shadowColor: '#8A6470',
    shadowOpacity: 0.08,
    shadowRadius: 18,
    shadowOffset: { width: 0, height: 7 },
    elevation: 3,
  },
  circle: {
    shadowColor: '#5A3F46',
    shadowOpacity: 0.09,
    shadowRadius: 10,
    shadowOffset: { width: 0, height: 4 },
    elevation: 3,
  },
} as const;

/** Heights and widths that the months and years of the calendar are built from. */
export const calendarLayout = {
  header: 64,
  day: 64,
  /** A week row while period days are being chosen. */
  editDay: 72,
  circle: 36,
  /** So much do the letters of a month grow at most: its seven columns don't. */
  largestScale: 1.25,
  marker: 16,
  miniDay: 18,
  miniTitle: 32,
  miniGap: 16,
  yearHeader: 64,
} as const;

export * from './tokensBrand';
export * from './tokensType';
