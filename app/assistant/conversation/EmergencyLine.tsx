/*
 * Draws one row with a notice that the answers do not replace a doctor's opinion and a button for
 * the emergency number 115. It takes no props and reads nothing from the conversation, so loading,
 * an error or a running request cannot hide or disable it.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { callForHelp } from '@/core/navigation/callForHelp';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

/** Stands in every conversation, whatever was understood of it, also above the keyboard. */
export function EmergencyLine() {
  // The icon takes its colour as a prop, while the number beside it gets the same one through the
  // sheet.
  const { danger } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.line}>
      <AppText style={styles.text}>پاسخ‌ها جایگزین نظر پزشک نیستند.</AppText>
      <Press label="تماس با اورژانس 115" onPress={callForHelp} style={styles.call}>
        <Icon name="call" size={16} color={danger} />
        <AppText weight="semibold" style={styles.number}>
          اورژانس 115
        </AppText>
      </Press>
    </View>
  );
}

/**
 * The notice takes the width that the button leaves free. The minimum height of 44 keeps the
 * button easy to hit although its text is small.
 */
const sheet = ({ home, danger }: Palette) =>
  StyleSheet.create({
    line: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    text: { ...readingTypography.caption, flex: 1, color: home.muted },
    call: {
      minHeight: 44,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.xs,
      paddingHorizontal: spacing.md,
      borderRadius: radius.pill,
    },
    number: { ...readingTypography.caption, color: danger },
  });
