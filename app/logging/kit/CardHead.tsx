/*
 * Draws the top row of a card: a filled icon, a bold title and, if given, a control as children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { type FilledIcon, Icon } from '@/core/widgets/icons';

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

/**
 * The reversed row starts with the icon at the right. The title takes all the width left over,
 * which pushes the children to the left end; without flex they would stand right beside it.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: { minHeight: 44, flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    title: { ...readingTypography.heading, flex: 1, color: colors.home.ink },
  });
