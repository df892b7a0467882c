import { type CareItem, careForWeek, careSource, careWeeks } from 'domain/pregnancyCare';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { FoldLine } from '@/core/widgets/FoldLine';
import { Icon, type IconName } from '@/core/widgets/icons';

const icons: Record<CareItem['kind'], IconName> = {
  visit: 'visit',
  test: 'test',
  ultrasound: 'ultrasound',
};

/** The check-ups that are due in a week or come next, folded away until she asks. */
export function PregnancyCare({ week }: { week: number }) {
  const styles = useThemedStyles(sheet);
  const [open, setOpen] = useState(false);
  const { now, next } = careForWeek(week);
  const items = [...now, ...next];
  if (items.length === 0) return null;
  return (
    <View style={styles.card}>
      <FoldLine
        icon="visit"
        title={now.length > 0 ? 'مراقبت‌های معمول این هفته' : 'مراقبت بعدی'}
        open={open}
        onToggle={() => setOpen(!open)}
      />
      {open && (
        <View style={styles.items}>
          {items.map((item) => (
            <View key={item.id} style={styles.row}>
              <Icon name={icons[item.kind]} size={20} />
              <View style={styles.texts}>
                <AppText style={styles.title}>{item.title}</AppText>
                <AppText style={styles.caption}>{careWeeks(item)}</AppText>
              </View>
            </View>
          ))}
          <AppText style={styles.caption}>
            {`برگرفته از ${careSource}. زمان دقیق را مراقب یا پزشکت تعیین می‌کند.`}
          </AppText>
        </View>
      )}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: {
      marginTop: spacing.lg,
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.md,
      backgroundColor: colors.home.surface,
    },
    row: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.md },
    title: { ...readingTypography.body, color: colors.home.ink },
    items: { gap: spacing.md, paddingBottom: spacing.lg },
    texts: { flex: 1 },
    caption: { ...readingTypography.caption, color: colors.home.muted },
  });
