/*
 * Shows the state of the user's cycle on the today page: a dial from the caller or else a panel of
 * words, then the source of the forecast, a link to its basis and, when they apply, a pregnancy
 * row and a question about a new period. Everything is derived from the snapshot and the two
 * dates, and only the confirmation keeps state of its own. For the panel, trackingWords chooses
 * title and note, and TrackingState fits them to the day and to advice already given.
 */
import type { CycleSnapshot } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import { besideAdvice } from 'domain/life/bleeding';
import { meaningOf } from 'domain/life/meanings';
import { router } from 'expo-router';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppStore } from '@/core/account/appStore';
import { isUnderage } from '@/core/answers/underage';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { openPeriodEditor } from '@/core/navigation/openPeriodEditor';
import { openReading } from '@/core/navigation/openReading';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { UnderlinedLink } from '@/core/widgets/buttons/UnderlinedLink';
import { HomeRow } from '@/core/widgets/rows/HomeRow';
import { snapshotDay } from '@/cycle/rules/cycleDays';
import { shouldAskPeriodConfirmation } from '@/cycle/rules/periodEstimates';
import { insteadOfForecast, predictionSource } from '@/cycle/rules/predictionTexts';
import { useConfirmation } from '@/cycle/screens/useConfirmation';

type Props = {
  snapshot: CycleSnapshot;
  /** Stands in place of the words about her tracking. */
  dial?: ReactElement;
  /**
   * Compared with today by <=, so the keys have to sort in the order of their dates. A selected
   * day in the future never gets the question about a new period.
   */
  selected: DateKey;
  today: DateKey;
  /** What the page has told her already about bleeding on the day. */
  advice: string | null;
};

/** Where she stands, what that rests on and, once the time has come, whether a period began. */
export function CycleOverview({ snapshot, dial, selected, today, advice }: Props) {
  const styles = useThemedStyles(sheet);
  // The answer that no period has begun goes through confirm, while the other button opens the
  // editor for the selected day. The failure message stands outside the question, so it does not
  // depend on the question still being shown.
  const { busy, failed, confirm } = useConfirmation(snapshot);
  return (
    <View style={styles.block}>
      {dial ?? (
        <TrackingState snapshot={snapshot} selected={selected} today={today} advice={advice} />
      )}
      {snapshot.prediction.forecastStatus === 'available' && (
        <AppText style={styles.source}>{predictionSource(snapshot)}</AppText>
      )}
      <UnderlinedLink
        label="مبنای تخمین"
        weight="semibold"
        onPress={() => router.push('/(app)/cycle-basis')}
        style={styles.link}
      />
      {meaningOf(snapshot.life.stage).openQuestion === 'pregnancy' && <PregnancyRow />}
      {selected <= today && shouldAskPeriodConfirmation(snapshot) && (
        <View style={styles.question}>
          <AppText style={styles.questionText}>
            تاریخ تخمینی رسیده است. پریود تازه‌ای شروع شده؟
          </AppText>
          <JournalButton label="ثبت پریود" onPress={() => openPeriodEditor(selected)} />
          <JournalButton label="هنوز شروع نشده" secondary busy={busy} onPress={confirm} />
        </View>
      )}
      {failed && (
        <AppText aria-live="polite" style={styles.questionText}>
          ثبت پاسخ انجام نشد. دوباره تلاش کن.
        </AppText>
      )}
    </View>
  );
}

/** A positive test makes the question about the next period one about a pregnancy. */
const PregnancyRow = () => (
  <View style={staticStyles.wide}>
    <HomeRow
      title="تست مثبت ثبت شد"
      detail="اگر بخواهی، از اینجا به پیگیری بارداری برو."
      icon="goalPregnancy"
      tone="lilac"
      onPress={() =>
        router.push({ pathname: '/(app)/experience-switch', params: { mode: 'pregnancy' } })
      }
    />
  </View>
);

/**
 * Uses no palette colour, so it can be made once here instead of going through the theme.
 */
const staticStyles = StyleSheet.create({ wide: { alignSelf: 'stretch' } });

type Words = { title: string; note: string };

/**
 * Replaces the usual note for an underage user whose first period is still an open question.
 */
const firstPeriod =
  'اولین روز آخرین پریودت را ثبت کن؛ اگر هنوز پریود نشده‌ای، هر وقت شدی. علائم را هم می‌توانی از همین امروز ثبت کنی.';

/**
 * Goes from the most specific case to the most general, and the first match wins, so the order
 * matters. An open question about the first period outranks any other reason for having no
 * forecast, and that reason outranks the remark about variable cycles.
 */
function trackingWords(snapshot: CycleSnapshot, underage: boolean): Words {
  const { life, prediction } = snapshot;
  const instead = insteadOfForecast(snapshot);
  // An adult in this case gets the reason for the missing forecast as the note, or an empty note
  // if there is none.
  if (meaningOf(life.stage).openQuestion === 'firstPeriod')
    return { title: 'شروع پیگیری با کلوا', note: underage ? firstPeriod : (instead ?? '') };
  if (instead) return { title: 'ثبت و پیگیری', note: instead };
  // Reached only when nothing stands in for the forecast, so a variable rhythm without a forecast
  // gets the reason above instead of this text.
  if (prediction.predictability === 'variable')
    return {
      title: 'چرخهٔ تو، با ریتم خودت',
      note: 'زمان چرخه‌هایت تغییر می‌کند. ثبت‌های تازه به شناخت الگوی خودت کمک می‌کنند.',
    };
  return {
    title: 'ثبت و پیگیری چرخه',
    note: 'جزئیات این روز را در تقویم ببین. ثبت‌هایت در دسترس‌اند.',
  };
}

/**
 * Takes no dial, because CycleOverview renders this panel only when none was given.
 */
function TrackingState({ snapshot, selected, today, advice }: Omit<Props, 'dial'>) {
  const styles = useThemedStyles(sheet);
  // Counted for today, whatever day is selected, which is why the line with the number appears
  // only while today is selected. No line is shown either when there is no day to count.
  const cycleDay = snapshotDay(snapshot, today);
  const underage = useAppStore((state) => isUnderage(state.experience, state.profileAnswers));
  const { title, note } = trackingWords(snapshot, underage);
  // Advice that the page has already shown changes two things: the note passes through
  // besideAdvice, and the link to the article is left out. Without advice the link still needs an
  // article for the life stage.
  const { article } = meaningOf(snapshot.life.stage).bleeding;
  return (
    <View style={styles.panel}>
      <AppText weight="bold" style={styles.title}>
        {title}
      </AppText>
      {selected === today && cycleDay ? (
        <AppText weight="medium" style={styles.note}>
          {`روز ${toUiDigits(cycleDay)} از شروع آخرین پریود`}
        </AppText>
      ) : null}
      <AppText style={styles.note}>{advice ? besideAdvice(note) : note}</AppText>
      {!advice && article && (
        <UnderlinedLink
          label={article.title}
          weight="semibold"
          onPress={() => openReading(article)}
          style={styles.link}
        />
      )}
    </View>
  );
}

/**
 * The block centres its children, which would shrink them to their content, so the panel, the
 * question and the pregnancy row each stretch themselves to the full width. Typography is spread
 * first so that the alignment and colour after it win.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    block: { alignItems: 'center' },
    panel: {
      alignSelf: 'stretch',
      alignItems: 'center',
      gap: spacing.sm,
      padding: spacing.xl,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.xl,
      backgroundColor: colors.home.surface,
    },
    title: { ...homeTypography.forecast, textAlign: 'center', color: colors.home.ink },
    note: { ...homeTypography.body, textAlign: 'center', color: colors.home.muted },
    source: {
      ...homeTypography.tiny,
      marginTop: spacing.sm,
      textAlign: 'center',
      color: colors.home.muted,
    },
    link: { paddingHorizontal: spacing.lg },
    question: { alignSelf: 'stretch', gap: spacing.sm, marginTop: spacing.sm },
    questionText: { ...homeTypography.body, textAlign: 'center', color: colors.home.ink },
  });
