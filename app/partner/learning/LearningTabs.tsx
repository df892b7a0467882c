import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { font, radius, readingTypography, spacing } from '@/core/design/tokens';
import { Tabs } from '@/core/widgets/Tabs';

type Props<Id extends string> = Omit<ComponentProps<typeof Tabs<Id>>, 'look'>;

export const LearningTabs = <Id extends string>(props: Props<Id>) => (
  <Tabs {...props} look={useThemedStyles(sheet)} />
);

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    row: { flexWrap: 'wrap', gap: spacing.xs },
    tab: {
      minWidth: 64,
      minHeight: 48,
      paddingHorizontal: spacing.md,
      borderRadius: radius.md,
    },
    selected: { backgroundColor: home.sageSoft },
    label: { ...readingTypography.body, fontFamily: font.medium, color: home.ink },
  });
