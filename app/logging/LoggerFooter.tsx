import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';

type Props = {
  saveLabel?: string;
  saving: boolean;
  disabled?: boolean;
  onSave: () => void;
  onCancel: () => void;
};

export function LoggerFooter({
  saveLabel = 'ذخیره',
  saving,
  disabled = false,
  onSave,
  onCancel,
}: Props) {
  const styles = useThemedStyles(sheet);
  const off = disabled || saving;
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        aria-label="لغو"
        onPress={onCancel}
        style={({ pressed }) => [styles.button, styles.cancel, pressed && styles.pressed]}
      >
        <AppText weight="semibold" style={styles.cancelLabel}>
          لغو
        </AppText>
      </Pressable>
      <Pressable
        role="button"
        aria-label="ذخیره"
        aria-disabled={off}
        aria-busy={saving}
        disabled={off}
        onPress={onSave}
        style={({ pressed }) => [styles.button, styles.save, (off || pressed) && styles.pressed]}
      >
        <AppText weight="semibold" style={styles.saveLabel}>
          {saving ? 'در حال ذخیره' : saveLabel}
        </AppText>
      </Pressable>
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    row: { flexDirection: 'row-reverse', gap: spacing.md, paddingTop: spacing.md },
    button: {
      flex: 1,
      minHeight: 52,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
      borderRadius: radius.pill,
    },
    cancel: { backgroundColor: home.lilacSoft },
    save: { backgroundColor: home.accent },
    pressed: { opacity: 0.6 },
    cancelLabel: { ...readingTypography.body, textAlign: 'center', color: home.ink },
    saveLabel: { ...readingTypography.body, textAlign: 'center', color: home.accentInk },
  });
