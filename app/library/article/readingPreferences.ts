import { useEffect } from 'react';
import { create } from 'zustand';
import { readingTypography } from '@/core/design/tokens';
import { report } from '@/core/loading/report';
import { getItem, setItem } from '@/platform/secureStore';

const KEY = 'quorel.readingSize';

const textStyles = {
  small: readingTypography.readerSmall,
  normal: readingTypography.reader,
  large: readingTypography.readerLarge,
};

export type ReadingTextSize = keyof typeof textStyles;

const isSize = (value: string | null): value is ReadingTextSize =>
  value !== null && Object.hasOwn(textStyles, value);

export const readerTextStyle = (size: ReadingTextSize) => textStyles[size];

/** The titles of an article's sections grow with its text. */
export function readerTitleStyle(size: ReadingTextSize) {
  const { fontSize, lineHeight } = readingTypography.heading;
  const scale = textStyles[size].fontSize / textStyles.normal.fontSize;
  return { fontSize: fontSize * scale, lineHeight: lineHeight * scale };
}

type ReadingPreferences = {
  size: ReadingTextSize;
  /** The size kept on the phone has been read, or she has chosen one meanwhile. */
  hydrated: boolean;
  hydrate: () => Promise<void>;
  setSize: (size: ReadingTextSize) => void;
};

/** The size belongs to the phone, whoever reads on it. */
export const useReadingPreferences = create<ReadingPreferences>((set, get) => ({
  size: 'normal',
  hydrated: false,

  async hydrate() {
    if (get().hydrated) return;
    const stored = await getItem(KEY).catch(() => null);
    if (get().hydrated) return;
    set({ hydrated: true, ...(isSize(stored) && { size: stored }) });
  },

  setSize(size) {
    set({ size, hydrated: true });
    setItem(KEY, size).catch(report);
  },
}));

export function useReadingTextSize(): ReadingTextSize {
  useEffect(() => {
    useReadingPreferences.getState().hydrate();
  }, []);
  return useReadingPreferences(({ size }) => size);
}
