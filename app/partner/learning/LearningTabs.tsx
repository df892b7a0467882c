import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Choice } from '@/core/Choice';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';

type Tab<Id> = { id: Id; title: string; spoken?: string };
type Props<Id> = { tabs: readonly Tab<Id>[]; selected: Id; onSelect: (id: Id) => void };

export function LearningTabs<Id extends string>({ tabs, selected, onSelect }: Props<Id>) {
  const styles = useThemedStyles(sheet);
  return (
    <View role="tablist" style={styles.row}>
      {tabs.map(({ id, title, spoken = title }) => (
        <Choice
          key={id}
          role="tab"
          label={spoken}
          chosen={id === selected}
          onPress={() => onSelect(id)}
          style={styles.tab}
          chosenStyle={styles.selected}
        >
          <AppText weight="medium" style={styles.title}>
            {title}
          </AppText>
        </Choice>
      ))}
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    row: { flexDirection: 'row-reverse', flexWrap: 'wrap', gap: spacing.xs },
    tab: {
      minWidth: 64,
      minHeight: 48,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
      borderRadius: radius.md,
    },
    selected: { backgroundColor: home.sageSoft },
    title: { ...readingTypography.body, textAlign: 'center', color: home.ink },
  });
