import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Choice } from '@/core/Choice';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';
import { type HistoryFilter, historyFilters } from './historyFilters';

type Props = { selected: HistoryFilter; onSelect: (filter: HistoryFilter) => void };

export function HistoryTabs({ selected, onSelect }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View role="tablist" style={styles.tabs}>
      {historyFilters.map((filter) => {
        const shown = filter === selected;
        return (
          <Choice
            key={filter.id}
            role="tab"
            label={filter.label}
            chosen={shown}
            onPress={() => onSelect(filter)}
            style={styles.tab}
            chosenStyle={styles.shown}
          >
            <AppText
              weight={shown ? 'semibold' : 'regular'}
              style={[styles.label, shown && styles.shownLabel]}
            >
              {filter.label}
            </AppText>
          </Choice>
        );
      })}
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    tabs: {
      flexDirection: 'row-reverse',
      marginTop: spacing.sm,
      paddingHorizontal: spacing.lg,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: home.line,
    },
    tab: {
      flexGrow: 1,
      minHeight: 48,
      alignItems: 'center',
      justifyContent: 'center',
      borderBottomWidth: 3,
      borderBottomColor: 'transparent',
    },
    shown: { borderBottomColor: home.accent },
    label: { ...readingTypography.body, textAlign: 'center', color: home.muted },
    shownLabel: { color: home.ink },
  });
