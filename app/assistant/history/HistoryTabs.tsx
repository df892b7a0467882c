import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/palettes';
import { Tabs } from '@/core/Tabs';
import { useThemedStyles } from '@/core/theme';
import { font, readingTypography, spacing } from '@/core/tokens';
import { historyFilters } from './historyFilters';

type Props = { selected: string; onSelect: (filterId: string) => void };

export const HistoryTabs = (props: Props) => (
  <Tabs {...props} tabs={historyFilters} look={useThemedStyles(sheet)} />
);

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    row: {
      marginTop: spacing.sm,
      paddingHorizontal: spacing.lg,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: home.line,
    },
    tab: {
      flexGrow: 1,
      minHeight: 48,
      borderBottomWidth: 3,
      borderBottomColor: 'transparent',
    },
    selected: { borderBottomColor: home.accent },
    label: { ...readingTypography.body, color: home.muted },
    selectedLabel: { fontFamily: font.semibold, color: home.ink },
  });
