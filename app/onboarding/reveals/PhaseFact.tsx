import type { StoryPhase } from 'domain/api/content';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon, type IconName } from '@/core/widgets/icons';

type Props = { phase: StoryPhase; icon: IconName; label: string; text: string };

export function PhaseFact({ phase, icon, label, text }: Props) {
  const { tint, ink } = useTheme().colors.phaseReveal[phase];
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.row}>
      <View style={[styles.tile, { backgroundColor: tint }]}>
        <Icon name={icon} size={20} color={ink} />
      </View>
      <FactText label={label} text={text} />
    </View>
  );
}

export function FactText({ label, text }: { label: string; text: string }) {
  const styles = useThemedStyles(sheet);
  return (
    <AppText style={styles.text}>
      <AppText weight="bold" style={styles.text}>
        {label}
      </AppText>
      {`: ${text}`}
    </AppText>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.md },
    tile: {
      width: 36,
      height: 36,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
    },
    text: { ...readingTypography.body, flexShrink: 1, color: colors.home.ink },
  });
