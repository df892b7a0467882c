import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { ReadingIconButton } from '@/core/widgets/buttons/ReadingIconButton';
import { Choice } from '@/core/widgets/inputs/Choice';

const tabs = [
  { id: 'discover', label: 'برای تو' },
  { id: 'paths', label: 'مسیرها' },
  { id: 'library', label: 'کتابخانهٔ من' },
] as const;
export type EducationTab = (typeof tabs)[number]['id'];

type Props = { tab: EducationTab; onTab: (tab: EducationTab) => void; onSearch: () => void };

export function EducationHeader({ tab, onTab, onSearch }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <>
      <View style={styles.head}>
        <View style={styles.texts}>
          <AppText style={styles.caption}>برای شناخت بهتر بدنت</AppText>
          <AppText role="heading" weight="bold" style={styles.title}>
            آموزش
          </AppText>
        </View>
        <ReadingIconButton outlined icon="search" label="جست‌وجو در آموزش" onPress={onSearch} />
        <ReadingIconButton
          outlined
          icon="bookmark"
          label="کتابخانه من"
          selected={tab === 'library'}
          onPress={() => onTab('library')}
        />
      </View>
      <View role="tablist" style={styles.tabs}>
        {tabs.map(({ id, label }) => {
          const shown = id === tab;
          return (
            <Choice
              key={id}
              role="tab"
              label={label}
              chosen={shown}
              onPress={() => onTab(id)}
              style={styles.tab}
            >
              <AppText
                weight={shown ? 'bold' : 'regular'}
                style={[styles.tabLabel, shown && styles.shownLabel]}
              >
                {label}
              </AppText>
              <View style={[styles.mark, shown && styles.shownMark]} />
            </Choice>
          );
        })}
      </View>
    </>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    head: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.xl,
    },
    texts: { flex: 1 },
    caption: { ...readingTypography.caption, color: colors.home.muted },
    title: { ...readingTypography.title, color: colors.home.ink },
    tabs: {
      flexDirection: 'row-reverse',
      paddingHorizontal: spacing.lg,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.home.line,
    },
    tab: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'flex-end' },
    tabLabel: { ...readingTypography.body, textAlign: 'center', color: colors.home.muted },
    shownLabel: { color: colors.home.ink },
    mark: { width: 28, height: 3, marginTop: spacing.xs, borderRadius: radius.pill },
    shownMark: { backgroundColor: colors.home.accent },
  });
