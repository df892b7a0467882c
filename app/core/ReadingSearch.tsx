/*
 * Wraps SearchField for searching the reading material, with a length limit and a button that
 * empties the field. The query lives with the caller: typing and clearing both go through
 * onChange, and the clear button is there just while the query isn't empty.
 */
import { StyleSheet } from 'react-native';
import { ReadingIconButton } from './buttons/ReadingIconButton';
import type { Palette } from './palettes';
import { SearchField } from './SearchField';
import { useThemedStyles } from './theme';
import { spacing } from './tokens';

/** The back end takes no longer ones. */
const LONGEST_QUERY = 200;

type Props = {
  query: string;
  /**
   * Receives the whole new text, or an empty string when the clear button is pressed.
   */
  onChange: (query: string) => void;
  label?: string;
  placeholder?: string;
  autoFocus?: boolean;
};

/**
 * The placeholder falls back to the label, so label has to stand before it in this pattern.
 */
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
