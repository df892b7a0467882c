/*
 * Shows the growth of a pregnancy for one chosen week and lets her move through the others.
 * GrowthCard holds that week as its only state; the steps, timeline, way back and presets all
 * change it through goTo, which keeps it in range. On each render the week yields its stage and
 * trimester, which feed the words, the progress line and the highlighted preset. Without a
 * pregnancy of her own it starts at week 1.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { BrandLogo } from '@/core/widgets/brand/BrandLogo';
import { UnderlinedLink } from '@/core/widgets/buttons/UnderlinedLink';
import { Card } from '@/core/widgets/Card';
import { Pill } from '@/core/widgets/Pill';
import { pregnancyGrowth } from '../growth';
import { PregnancyScene } from '../scene/PregnancyScene';
import { trimesterNames } from '../stages';
import { Development } from './Development';
import { Journey } from './Journey';
import { WeekPresets } from './WeekPresets';
import { WeekSteps } from './WeekSteps';
import { WeekTimeline } from './WeekTimeline';

/**
 * The last week that can be reached, unless her own is already later.
 */
const TERM = 40;

/** Today's place in the pregnancy. */
type PregnancyCurrent = { week: number; extra: number; dueLabel: string };

type Props = {
  current?: PregnancyCurrent;
  /** Any week can be looked up, apart from a pregnancy of her own. */
  explore?: boolean;
  /** She chose a week below the picture, which shows it. */
  onPreset?: () => void;
};

/** How a pregnancy grows, week by week; it opens on hers. */
export function GrowthCard({ current, explore = false, onPreset }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const own = current?.week;
  // Her own week is stored beside the shown one so that a change in it can be noticed during
  // render. Updating state there makes React render again at once, and since the new state holds
  // the new `own`, the check then passes and doesn't loop. `??` keeps a real week 0, which `||`
  // would turn into 1.
  const [shown, setShown] = useState({ week: own ?? 1, own });
  // Her own week moved on: whatever she was looking at, the card follows.
  if (shown.own !== own) setShown({ week: own ?? 1, own });
  const { week } = shown;

  // Week 0 can be reached only while it is her own.
  const lowest = own === 0 ? 0 : 1;
  // Stretches past 40 for a longer pregnancy: at week 41 she can step up to 41, and so back to her
  // own week.
  const highest = Math.max(TERM, own ?? 0);
  // Takes any finite number, rounds it and clamps it. With her own week at 20, a wish for 0 gives
  // 1, 39.6 gives 40 and 45 gives 40. `own` has to be stored along with it, or the check above
  // would reset the card.
  const goTo = (wanted: number) =>
    setShown({ week: Math.min(highest, Math.max(lowest, Math.round(wanted))), own });
  // False without a pregnancy of her own, since a number never equals undefined. Only on her own
  // week are the extra days passed on and the way back hidden.
  const isOwn = week === own;
  const { content, trimester } = pregnancyGrowth(week);

  return (
    <>
      <Card style={styles.card}>
        {explore && (
          <View style={styles.brand}>
            <BrandLogo size="small" />
            <AppText style={styles.caption}>همراه روزهای بارداری</AppText>
          </View>
        )}
        <View style={styles.heading}>
          <Pill
            label={trimesterNames[trimester]}
            color={colors.home.lilacInk}
            background={colors.home.lilacSoft}
          />
          <AppText role="heading" weight="bold" style={styles.title}>
            {titleOf(week)}
          </AppText>
          <AppText style={styles.caption}>
            {isOwn ? 'همراه روزهای رشد کوچولوی تو' : 'مرور مرحله‌های رشد'}
          </AppText>
        </View>
        <PregnancyScene week={week} />
        <WeekSteps
          week={week}
          extra={isOwn ? current?.extra : undefined}
          lowest={lowest}
          highest={highest}
          onGo={goTo}
        />
        <WeekTimeline week={week} lowest={lowest} highest={highest} onGo={goTo} />
        {current && (
          <View style={styles.due}>
            <AppText style={styles.caption}>{`زایمان احتمالی: ${current.dueLabel}`}</AppText>
            {!isOwn && (
              <UnderlinedLink
                label="هفتهٔ من"
                spoken="برگشت به هفته فعلی بارداری"
                weight="semibold"
                onPress={() => goTo(current.week)}
                style={styles.back}
              />
            )}
          </View>
        )}
        <Development stage={content} />
        <Journey week={week} trimester={trimester} isOwn={isOwn} />
      </Card>
      {explore && (
        <WeekPresets
          chosen={content.from}
          onChoose={(chosen) => {
            // The card takes the week before the parent is told, so both updates come from the
            // same press.
            goTo(chosen);
            onPreset?.();
          }}
        />
      )}
    </>
  );
}

/**
 * The limits are exclusive: weeks 0 to 2 get the first title, 3 to 7 the second, and from 8 on the
 * third.
 */
function titleOf(week: number): string {
  if (week < 3) return 'شروع مسیر بارداری';
  return week < 8 ? 'روزهای آغازین رشد' : 'کوچولوی تو';
}

/**
 * The negative margin on the due row takes back part of the card's gap, because its 44-high touch
 * area already brings space of its own.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: { gap: spacing.lg },
    brand: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingBottom: spacing.md,
      borderBottomWidth: 1,
      borderBottomColor: colors.home.line,
    },
    heading: { alignItems: 'center', gap: spacing.xs },
    title: { ...homeTypography.forecast, textAlign: 'center', color: colors.home.ink },
    caption: { ...homeTypography.caption, color: colors.home.muted },
    due: {
      minHeight: 44,
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      alignItems: 'center',
      // The date stands where it is when the way back joins it.
      alignContent: 'center',
      justifyContent: 'space-between',
      marginVertical: -spacing.md,
    },
    back: { paddingHorizontal: spacing.sm },
  });
