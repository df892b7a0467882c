import { useTheme } from '@/core/design/theme';

/** What speaks of fertility, in a colour that can be read in either appearance. */
export function useFertilityInk(): string {
  const { colors, scheme } = useTheme();
  return scheme === 'dark' ? colors.cycleWheel.ovulation : colors.tealDeep;
}
