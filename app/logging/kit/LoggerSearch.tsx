import { StyleSheet, View } from 'react-native';
import { Icon } from '@/core/icons';
import type { Palette } from '@/core/palettes';
import { TextField } from '@/core/TextField';
import { useTheme, useThemedStyles } from '@/core/theme';
import { radius, spacing } from '@/core/tokens';

type Props = { value: string; onChange: (text: string) => void };

export function LoggerSearch({ value, onChange }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.field}>
      <Icon name="search" size={22} color={colors.home.muted} />
      <TextField
        bare
        label="جست‌وجوی علائم و رویدادها"
        placeholder="جست‌وجو"
        value={value}
        onChangeText={onChange}
        autoCorrect={false}
        enterKeyHint="search"
      />
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    field: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.lg,
      borderRadius: radius.pill,
      backgroundColor: colors.home.lilacSoft,
    },
  });
