import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { HomeSection } from '@/today/home/HomeSection';

type Props = { title: string; action?: string; onPress?: () => void };

/** Begins a part of a mode's day; an accent dash leads the eye from one to the next. */
export function ModeHeading(props: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.row}>
      <View style={styles.dash} />
      <View style={styles.section}>
        <HomeSection {...props} />
      </View>
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.sm,
      // Nearer to what it names than to what came before.
      marginTop: spacing.sm,
      marginBottom: -spacing.sm,
    },
    dash: {
      width: 22,
      height: 3,
      borderRadius: radius.pill,
      backgroundColor: colors.home.accent,
    },
    section: { flex: 1 },
  });
