/*
 * Sets up `SearchField` for reading material, with a length limit and a button that empties it.
 * The text belongs to the caller: typing and clearing both go through `onChange`, and the field
 * shows whatever comes back as `query`.
 */
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { ReadingIconButton } from '../buttons/ReadingIconButton';
import { SearchField } from './SearchField';

/** The back end takes no longer ones. */
const LONGEST_QUERY = 200;

/**
 * Without a `placeholder` the `label` is shown in its place, including one the caller has given.
 */
type Props = {
  query: string;
  onChange: (query: string) => void;
  label?: string;
  placeholder?: string;
  autoFocus?: boolean;
};

export function ReadingSearch({
  query,
  onChange,
  label = 'جست‌وجو در مطالب آموزشی',
  placeholder = label,
  autoFocus = false,
}: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <SearchField
      label={label}
      placeholder={placeholder}
      value={query}
      onChangeText={onChange}
      maxLength={LONGEST_QUERY}
      autoFocus={autoFocus}
      iconSize={21}
      frame={styles.frame}
    >
      {query !== '' && (
        <ReadingIconButton icon="close" label="پاک‌کردن جست‌وجو" onPress={() => onChange('')} />
      )}
    </SearchField>
  );
}

/**
 * The left inset is smaller because the clear button stands there, and its 44-wide square already
 * leaves room round the icon.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    frame: {
      paddingRight: spacing.lg,
      paddingLeft: spacing.xs,
      borderWidth: 1,
      borderColor: colors.home.line,
      backgroundColor: colors.home.surface,
    },
  });
