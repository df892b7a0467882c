/*
 * Draws the sign-out button in the danger colour and wires it to useSignOut, which owns the whole
 * flow, so nothing here knows about dialogs or navigation.
 */
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { useSignOut } from './useSignOut';

export function SignOutButton() {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // signOut asks for consent itself when this phone would lose something, so the press needs no
  // check of its own.
  const { busy, signOut } = useSignOut();
  return (
    <Press
      label="خروج از حساب"
      busy={busy}
      onPress={signOut}
      style={styles.button}
      offStyle={styles.leaving}
    >
      <Icon name="signOut" size={21} color={colors.danger} />
      <AppText weight="semibold" style={styles.label}>
        خروج از حساب
      </AppText>
    </Press>
  );
}

/**
 * A function of the palette rather than a fixed sheet, because the label takes its colour from the
 * theme in use.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    button: {
      minHeight: 52,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      marginTop: spacing.lg,
      marginHorizontal: spacing.xl,
    },
    leaving: { opacity: 0.5 },
    label: { ...readingTypography.body, color: colors.danger },
  });
