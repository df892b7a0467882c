import { pregnancyWeekLimits } from 'domain/content';
import { trimesterOfWeek, trimesterTitles } from 'domain/pregnancyCare';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { openDating } from '@/core/navigation/openDating';
import { openPregnancyEnd } from '@/core/navigation/openPregnancyEnd';
import { AppText } from '@/core/widgets/AppText';
import { UnderlinedLink } from '@/core/widgets/buttons/UnderlinedLink';
import { Choice } from '@/core/widgets/inputs/Choice';
import { Press } from '@/core/widgets/Press';
import type { WeekChoice } from './useWeekChoice';

const SHOWN = 5;

/** The chosen week with its neighbours. */
function weeksAround(week: number): number[] {
  const { min, max } = pregnancyWeekLimits;
  const first = Math.max(min, Math.min(week - 2, max - SHOWN + 1));
  return Array.from({ length: SHOWN }, (_, index) => first + index);
}

/** Once it is time to act, that comes first, and then whether the child is born. */
export const PregnancyCall = ({ actNow }: { actNow: string }) => (
  <Prompt
    title={actNow}
    detail="وضعیت بارداری‌ات تغییر کرده؟"
    link="ثبت وضعیت بارداری"
    onPress={openPregnancyEnd}
  />
);

export function PregnancyWeekSelector({ selected, current, choose }: WeekChoice) {
  const styles = useThemedStyles(sheet);
  if (selected === undefined)
    return (
      <Prompt
        title="خواندنی‌های شروع بارداری"
        detail="برای پیشنهادهای هفتگی، زمان بارداری را ثبت کن."
        link="ثبت زمان بارداری"
        onPress={openDating}
      />
    );
  const label = selected === current ? 'این هفته' : 'هفتهٔ انتخاب‌شده';
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <AppText weight="bold" style={styles.title}>
          {`${label} / هفته ${selected}`}
        </AppText>
        <AppText style={styles.caption}>{trimesterTitles[trimesterOfWeek(selected)]}</AppText>
      </View>
      <View style={styles.weeks}>
        {weeksAround(selected).map((week) => (
          <WeekCell
            key={week}
            week={week}
            chosen={week === selected}
            onChoose={() => choose(week)}
          />
        ))}
      </View>
      {current === undefined && (
        <AppText style={styles.caption}>
          این هفته برای مرور انتخاب شده؛ زمان بارداری تو هنوز ثبت نشده است.
        </AppText>
      )}
      {current !== undefined && current !== selected && (
        <UnderlinedLink label="بازگشت به هفتهٔ فعلی" onPress={() => choose(current)} />
      )}
    </View>
  );
}

type CellProps = { week: number; chosen: boolean; onChoose: () => void };

function WeekCell({ week, chosen, onChoose }: CellProps) {
  const styles = useThemedStyles(sheet);
  return (
    <Choice
      role="button"
      label={`هفته ${week} بارداری`}
      chosen={chosen}
      onPress={onChoose}
      style={styles.week}
      chosenStyle={styles.chosen}
    >
      <AppText
        weight={chosen ? 'bold' : 'regular'}
        style={[styles.title, chosen && styles.onChosen]}
      >
        {week}
      </AppText>
      {chosen && <View style={styles.dot} />}
    </Choice>
  );
}

type PromptProps = { title: string; detail: string; link: string; onPress: () => void };

/** Stands where the weeks would. */
function Prompt({ title, detail, link, onPress }: PromptProps) {
  const styles = useThemedStyles(sheet);
  return (
    <Press onPress={onPress} style={styles.prompt}>
      <AppText weight="bold" style={styles.title}>
        {title}
      </AppText>
      <AppText style={styles.caption}>{detail}</AppText>
      <AppText style={styles.link}>{link}</AppText>
    </Press>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    block: { gap: spacing.sm },
    head: {
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: spacing.md,
    },
    title: { ...readingTypography.body, color: colors.home.ink },
    caption: { ...readingTypography.caption, color: colors.home.muted },
    weeks: { flexDirection: 'row-reverse', gap: spacing.sm },
    week: {
      flex: 1,
      minHeight: 48,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.xs,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.sm,
    },
    chosen: { borderColor: colors.home.ink, backgroundColor: colors.home.ink },
    onChosen: { color: colors.home.background },
    dot: { width: 4, height: 4, borderRadius: radius.pill, backgroundColor: colors.home.accent },
    link: {
      ...readingTypography.caption,
      textDecorationLine: 'underline',
      color: colors.home.ink,
    },
    prompt: {
      gap: spacing.xs,
      padding: spacing.lg,
      borderRadius: radius.md,
      backgroundColor: colors.home.lilacSoft,
    },
  });
