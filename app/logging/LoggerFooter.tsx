import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Press } from '@/core/widgets/Press';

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
  return (
    <View style={styles.row}>
      <Press label="لغو" onPress={onCancel} style={[styles.button, styles.cancel]}>
        <AppText weight="semibold" style={styles.cancelLabel}>
          لغو
        </AppText>
      </Press>
      <Press
        label="ذخیره"
        busy={saving}
        disabled={disabled}
        onPress={onSave}
        style={[styles.button, styles.save]}
        offStyle={styles.off}
      >
        <AppText weight="semibold" style={styles.saveLabel}>
          {saving ? 'در حال ذخیره' : saveLabel}
        </AppText>
      </Press>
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
    off: { opacity: 0.6 },
    cancelLabel: { ...readingTypography.body, textAlign: 'center', color: home.ink },
    saveLabel: { ...readingTypography.body, textAlign: 'center', color: home.accentInk },
  });
