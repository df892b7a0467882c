import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { calendarTypography, font, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Tabs } from '@/core/widgets/Tabs';
import type { CalendarMode } from '../timeline/calendarPages';
import { CalendarIcon } from './CalendarIcon';

type Props = {
  title: string;
  onClose: () => void;
  /** Month and year tabs stand in place of the title. */
  mode?: CalendarMode;
  onMode?: (mode: CalendarMode) => void;
  action?: ReactElement;
  disabled?: boolean;
};

const modes = [
  { id: 'month', label: 'ماه', spoken: 'نمای ماه' },
  { id: 'year', label: 'سال', spoken: 'نمای سال' },
] as const;

export function CalendarHeader({ title, onClose, mode, onMode, action, disabled }: Props) {
  const styles = useThemedStyles(sheet);
  const tabs = useThemedStyles(tabsSheet);
  return (
    <View style={styles.row}>
      <CalendarIcon icon="close" label="بستن" disabled={disabled} onPress={onClose} />
      {mode ? (
        <Tabs tabs={modes} selected={mode} onSelect={(next) => onMode?.(next)} look={tabs} />
      ) : (
        <AppText weight="medium" role="heading" style={styles.title}>
          {title}
        </AppText>
      )}
      {action ?? <View style={styles.space} />}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: {
      minHeight: 64,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: spacing.md,
    },
    title: {
      ...calendarTypography.heading,
      flex: 1,
      textAlign: 'center',
      color: colors.ink,
    },
    space: { width: 44, height: 44 },
  });

const tabsSheet = (colors: Palette) =>
  StyleSheet.create({
    row: { padding: 3, borderRadius: radius.pill, backgroundColor: colors.field },
    tab: { minWidth: 72, minHeight: 44, borderRadius: radius.pill },
    selected: { backgroundColor: colors.surface },
    label: { ...calendarTypography.body, color: colors.muted },
    selectedLabel: { fontFamily: font.medium, color: colors.ink },
  });
