import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Choice } from '@/core/Choice';
import { Icon } from '@/core/icons';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';

const tabs = [
  { id: 'today', title: 'امروز', icon: 'today' },
  { id: 'calendar', title: 'تقویم', icon: 'calendar' },
  { id: 'learn', title: 'برای همراه', icon: 'education' },
] as const;

export type HomeTab = (typeof tabs)[number]['id'];

type Props = { selected: HomeTab; onSelect: (tab: HomeTab) => void };

export function HomeTabs({ selected, onSelect }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View role="tablist" style={styles.row}>
      {tabs.map(({ id, title, icon }) => (
        <Choice
          key={id}
          role="tab"
          label={title}
          chosen={id === selected}
          onPress={() => onSelect(id)}
          style={styles.tab}
          chosenStyle={styles.selected}
        >
          <Icon name={icon} size={22} />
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
    row: { flexDirection: 'row-reverse', gap: spacing.sm, marginHorizontal: spacing.xl },
    tab: {
      minHeight: 52,
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      paddingVertical: spacing.sm,
      borderRadius: radius.md,
    },
    selected: { backgroundColor: home.sageSoft },
    title: { ...readingTypography.caption, textAlign: 'center', color: home.ink },
  });
