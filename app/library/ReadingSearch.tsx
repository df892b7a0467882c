/*
 * Draws the search field: an icon, a right-to-left input and, once something is typed, a button to
 * clear it. It keeps no text of its own; each change goes to the caller, who must pass it back as
 * `query` for it to appear. Clearing takes the same path, with an empty string.
 */
import { StyleSheet, TextInput, View } from 'react-native';
import { Icon } from '@/core/icons';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { font, radius, spacing } from '@/core/tokens';
import { ReadingIconButton } from './ReadingIconButton';

/** The back end takes no longer ones. */
const LONGEST_QUERY = 200;

type Props = {
  query: string;
  onChange: (query: string) => void;
  label?: string;
  placeholder?: string;
  autoFocus?: boolean;
};

/**
 * `placeholder` falls back to `label`, which is settled before it, so a caller who gives only a
 * label changes both the spoken name and the hint.
 */
export function ReadingSearch({
  query,
  onChange,
  label = 'جست‌وجو در مطالب آموزشی',
  placeholder = label,
  autoFocus = false,
}: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.field}>
      <Icon name="search" size={21} color={colors.home.muted} />
      <TextInput
        aria-label={label}
        placeholder={placeholder}
        placeholderTextColor={colors.home.muted}
        value={query}
        onChangeText={onChange}
        maxLength={LONGEST_QUERY}
        autoCorrect={false}
        autoFocus={autoFocus}
        enterKeyHint="search"
        style={styles.input}
      />
      {query !== '' && (
        <ReadingIconButton icon="close" label="پاک‌کردن جست‌وجو" onPress={() => onChange('')} />
      )}
    </View>
  );
}

/**
 * The input's 46 and the border's 1 above and below make up the field's 48. `minWidth: 0` lets the
 * input shrink to leave room for the clear button.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    field: {
      minHeight: 48,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.sm,
      paddingRight: spacing.lg,
      paddingLeft: spacing.xs,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.pill,
      backgroundColor: colors.home.surface,
    },
    input: {
      flex: 1,
      minWidth: 0,
      minHeight: 46,
      fontFamily: font.regular,
      fontSize: 15,
      textAlign: 'right',
      writingDirection: 'rtl',
      color: colors.home.ink,
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
  });
