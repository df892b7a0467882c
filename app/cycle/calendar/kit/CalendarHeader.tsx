import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Choice } from '@/core/Choice';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { calendarTypography, radius, spacing } from '@/core/tokens';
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

const tabs = [
  { mode: 'month', title: 'ماه', spoken: 'نمای ماه' },
  { mode: 'year', title: 'سال', spoken: 'نمای سال' },
] as const;

export function CalendarHeader({ title, onClose, mode, onMode, action, disabled }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.row}>
      <CalendarIcon icon="close" label="بستن" disabled={disabled} onPress={onClose} />
      {mode ? (
        <View role="tablist" style={styles.tabs}>
          {tabs.map((tab) => {
            const selected = tab.mode === mode;
            return (
              <Choice
                key={tab.mode}
                role="tab"
                label={tab.spoken}
                chosen={selected}
                onPress={() => onMode?.(tab.mode)}
                style={styles.tab}
                chosenStyle={styles.selected}
              >
                <AppText
                  weight={selected ? 'medium' : 'regular'}
                  style={[styles.tabTitle, selected && styles.selectedTitle]}
                >
                  {tab.title}
                </AppText>
              </Choice>
            );
          })}
        </View>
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
    tabs: {
      flexDirection: 'row-reverse',
      padding: 3,
      borderRadius: radius.pill,
      backgroundColor: colors.field,
    },
    tab: {
      minWidth: 72,
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
    },
    selected: { backgroundColor: colors.surface },
    tabTitle: { ...calendarTypography.body, textAlign: 'center', color: colors.muted },
    selectedTitle: { color: colors.ink },
  });
