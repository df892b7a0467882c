import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { font, readingTypography, spacing } from '@/core/design/tokens';
import { Tabs } from '@/core/widgets/Tabs';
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
