/*
 * Draws a card with a warning badge, one sentence of advice and a button that hands the press to
 * `callForHelp`. It takes no props, so what it shows does not depend on any records. The number on
 * the button is plain text and is not passed on, so it has to agree with what `callForHelp` does.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { callForHelp } from '@/core/navigation/callForHelp';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

/** The shortest way to help. */
export function Emergency() {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.card}>
      <View style={styles.badge}>
        <Icon name="warning" size={20} color={colors.danger} />
      </View>
      <AppText style={styles.text}>در وضعیت فوری با پزشک یا اورژانس تماس بگیر.</AppText>
      <Press label="تماس با اورژانس 115" onPress={callForHelp} style={styles.call}>
        <Icon name="call" size={16} color={colors.onBrand} />
        <AppText weight="bold" style={styles.number}>
          115
        </AppText>
      </Press>
    </View>
  );
}

/**
 * Takes the whole palette, because the brand and danger colours lie outside `home`. The text's
 * `flex: 1` makes the sentence wrap, so that the badge and the button keep their room in the row.
 * The button has a least height rather than a fixed one and can grow with larger letters.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      padding: spacing.md,
      borderRadius: radius.lg,
      backgroundColor: colors.brandSoft,
    },
    badge: {
      width: 40,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 20,
      backgroundColor: colors.home.background,
    },
    text: { ...homeTypography.body, flex: 1, color: colors.home.ink },
    call: {
      minHeight: 44,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.xs,
      paddingHorizontal: spacing.lg,
      borderRadius: radius.pill,
      backgroundColor: colors.danger,
    },
    number: { ...homeTypography.body, color: colors.onBrand },
  });
