import { router } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '../design/palettes';
import { useThemedStyles } from '../design/theme';
import { readingTypography, spacing } from '../design/tokens';
import { AppText } from './AppText';
import { BackButton } from './buttons/BackButton';

type Props = { title: string; action?: ReactNode; onBack?: () => void };

export function DetailHeader({ title, action, onBack = router.back }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.header}>
      <BackButton iconSize={22} onPress={() => onBack()} />
      <AppText role="heading" weight="bold" numberOfLines={1} style={styles.title}>
        {title}
      </AppText>
      {action && <View style={styles.action}>{action}</View>}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    header: {
      minHeight: 64,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.xl,
      backgroundColor: colors.home.background,
    },
    title: { ...readingTypography.heading, flex: 1, color: colors.home.ink },
    action: { minWidth: 40, alignItems: 'center' },
  });
