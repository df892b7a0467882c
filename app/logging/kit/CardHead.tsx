import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { type FilledIcon, Icon } from '@/core/icons';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';

type Props = { icon: FilledIcon; title: string; children?: ReactNode };

/** Heads the card of one measurement; what changes it stands at the row's end. */
export function CardHead({ icon, title, children }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.row}>
      <Icon name={icon} variant="filled" />
      <AppText role="heading" weight="bold" style={styles.title}>
        {title}
      </AppText>
      {children}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: { minHeight: 44, flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    title: { ...readingTypography.heading, flex: 1, color: colors.home.ink },
  });
