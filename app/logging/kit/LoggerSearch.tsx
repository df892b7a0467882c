import { StyleSheet, TextInput, View } from 'react-native';
import { Icon } from '@/core/icons';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { font, radius, readingTypography, spacing } from '@/core/tokens';

type Props = { value: string; onChange: (text: string) => void };

export function LoggerSearch({ value, onChange }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.field}>
      <Icon name="search" size={22} color={colors.home.muted} />
      <TextInput
        aria-label="جست‌وجوی علائم و رویدادها"
        placeholder="جست‌وجو"
        placeholderTextColor={colors.home.muted}
        value={value}
        onChangeText={onChange}
        autoCorrect={false}
        enterKeyHint="search"
        style={styles.input}
      />
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    field: {
      minHeight: 46,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.lg,
      borderRadius: radius.pill,
      backgroundColor: colors.home.lilacSoft,
    },
    input: {
      flex: 1,
      minWidth: 0,
      minHeight: 46,
      fontFamily: font.regular,
      fontSize: readingTypography.body.fontSize,
      textAlign: 'right',
      writingDirection: 'rtl',
      color: colors.home.ink,
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
  });
