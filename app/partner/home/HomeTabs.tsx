import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { font, radius, readingTypography, spacing } from '@/core/design/tokens';
import { Tabs } from '@/core/widgets/Tabs';

const tabs = [
  { id: 'today', label: 'امروز', icon: 'today' },
  { id: 'calendar', label: 'تقویم', icon: 'calendar' },
  { id: 'learn', label: 'برای همراه', icon: 'education' },
] as const;

export type HomeTab = (typeof tabs)[number]['id'];

type Props = { selected: HomeTab; onSelect: (tab: HomeTab) => void };

export const HomeTabs = (props: Props) => (
  <Tabs {...props} tabs={tabs} look={useThemedStyles(sheet)} />
);

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    row: { gap: spacing.sm, marginHorizontal: spacing.xl },
    tab: { minHeight: 52, flex: 1, paddingVertical: spacing.sm, borderRadius: radius.md },
    selected: { backgroundColor: home.sageSoft },
    label: { ...readingTypography.caption, fontFamily: font.medium, color: home.ink },
  });
