/*
 * Draws a red-flag button for the ambulance number, which passes its press to callForHelp. It
 * takes no props, so it can be placed under a text without wiring. The spoken label names the
 * emergency service, while the visible text is shorter.
 */
import { StyleSheet } from 'react-native';
import { AppText } from './AppText';
import { callForHelp } from './callForHelp';
import { Icon } from './icons';
import { Press } from './Press';
import type { Palette } from './palettes';
import { useTheme, useThemedStyles } from './theme';
import { homeTypography, radius, spacing } from './tokens';

/** Stands beneath every advice to call an ambulance: nobody has to dial then. */
export function EmergencyCall() {
  // The icon gets its colour as a prop; it must match the label's colour in the sheet.
  const { home } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  return (
    <Press label="تماس با اورژانس 115" onPress={callForHelp} style={styles.button}>
      <Icon name="call" size={20} color={home.surface} />
      <AppText weight="semibold" style={styles.label}>
        تماس با 115
      </AppText>
    </Press>
  );
}

const sheet = ({ home, danger }: Palette) =>
  StyleSheet.create({
    button: {
      minHeight: 48,
      flexGrow: 1,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.lg,
      borderRadius: radius.pill,
      backgroundColor: danger,
    },
    label: { ...homeTypography.body, textAlign: 'center', color: home.surface },
  });
