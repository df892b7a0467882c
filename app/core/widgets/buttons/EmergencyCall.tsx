/*
 * A ready-made call button that takes no props: label, spoken text, icon and action are fixed
 * here, and a press runs `callForHelp`. It sets neither `disabled` nor `busy`, so `BaseButton`
 * shows the label at all times.
 */
import { StyleSheet } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { callForHelp } from '@/core/navigation/callForHelp';
import { Icon } from '../icons';
import { BaseButton } from './BaseButton';

/** Stands beneath every advice to call an ambulance: nobody has to dial then. */
export function EmergencyCall() {
  // The icon needs `home.surface` handed to it as well, because `ink` colours just the label and
  // the spinner.
  const { home, danger } = useTheme().colors;
  return (
    <BaseButton
      label="تماس با 115"
      spoken="تماس با اورژانس 115"
      icon={<Icon name="call" size={20} color={home.surface} />}
      onPress={callForHelp}
      ink={home.surface}
      weight="bold"
      style={[styles.button, { backgroundColor: danger }]}
      labelStyle={styles.label}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    flexGrow: 1,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.pill,
  },
  label: homeTypography.heading,
});
