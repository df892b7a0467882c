import { StyleSheet, View, type ViewProps } from 'react-native';
import type { Palette } from '../design/palettes';
import { useThemedStyles } from '../design/theme';
import { radius, spacing } from '../design/tokens';

type Props = ViewProps & {
  /** Opens the page. */
  hero?: boolean;
};

/** Holds what belongs together, set off from the page. */
export function Card({ hero = false, style, ...view }: Props) {
  const styles = useThemedStyles(sheet);
  return <View style={[styles.card, hero && styles.hero, style]} {...view} />;
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    card: {
      gap: spacing.md,
      padding: spacing.lg,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.lg,
      backgroundColor: home.surface,
    },
    hero: { borderRadius: radius.xl },
  });
