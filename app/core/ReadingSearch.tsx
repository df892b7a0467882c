import { StyleSheet, View } from 'react-native';
import { ReadingIconButton } from './buttons/ReadingIconButton';
import { Icon } from './icons';
import type { Palette } from './palettes';
import { TextField } from './TextField';
import { useTheme, useThemedStyles } from './theme';
import { radius, spacing } from './tokens';

/** The back end takes no longer ones. */
const LONGEST_QUERY = 200;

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
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.field}>
      <Icon name="search" size={21} color={colors.home.muted} />
      <TextField
        bare
        label={label}
        placeholder={placeholder}
        value={query}
        onChangeText={onChange}
        maxLength={LONGEST_QUERY}
        autoCorrect={false}
        autoFocus={autoFocus}
        enterKeyHint="search"
      />
      {query !== '' && (
        <ReadingIconButton icon="close" label="پاک‌کردن جست‌وجو" onPress={() => onChange('')} />
      )}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    field: {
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
  });
