/*
 * Lets her mark and clear period days on a timeline and save them in one go. usePeriodEditor owns
 * the selection, the loaded snapshot, saving and failures; the screen only passes touches to it
 * and derives what to show. Touches change the selection alone, and nothing is sent before save. A
 * first-use tour points at the days and the footer when nothing more pressing is on the screen.
 */
import { parseISODate } from 'domain/dateKeys';
import { isoDateLocal, startOfJalaliMonth } from 'domain/jalali';
import { meaningOf } from 'domain/life/meanings';
import { urgentAdviceOn } from 'domain/life/recordedBleeding';
import { useLocalSearchParams } from 'expo-router';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { calendarTypography, spacing } from '@/core/design/tokens';
import { AdviceBox } from '@/core/widgets/AdviceBox';
import { AppText } from '@/core/widgets/AppText';
import { CalendarButton } from '@/core/widgets/buttons/CalendarButton';
import { dayWords } from '@/cycle/rules/dayWords';
import { periodGapDays } from '@/cycle/rules/periodEstimates';
import { useGuide } from '@/guide/guideStore';
import { logPeriodTour } from '@/guide/tours';
import { useSpotlightTour } from '@/guide/useSpotlightTour';
import { useTipSlot } from '@/guide/useTipSlot';
import { useHardwareBack } from '@/platform/hardwareBack';
import { CycleState } from '../../CycleState';
import { CalendarFrame } from '../kit/CalendarFrame';
import { CalendarHeader } from '../kit/CalendarHeader';
import { CalendarIcon } from '../kit/CalendarIcon';
import { CalendarSheet } from '../kit/CalendarSheet';
import { CalendarTimeline } from '../timeline/CalendarTimeline';
import { CalendarWeekdays } from '../timeline/CalendarWeekdays';
import { EditorNotice, isPregnant } from './EditorNotice';
import { type EditorFailure, usePeriodEditor } from './usePeriodEditor';

/**
 * The Record type makes the compiler ask for words as soon as a new failure is added. Conflict and
 * pregnancy tell her to leave and reopen the form, in keeping with the save button, which stays
 * disabled for these two.
 */
const failureWords: Record<EditorFailure, string> = {
  load: '',
  conflict: 'سابقهٔ پریود تغییر کرده است. از فرم خارج شو و دوباره بازش کن تا اطلاعات تازه را ببینی.',
  pregnancy:
    'در بازهٔ بارداری نمی‌توانی پریود تازه ثبت کنی. از فرم خارج شو و دوباره بازش کن تا تاریخ‌های مجاز را ببینی.',
  signedOut: 'ذخیره انجام نشد، چون ورودت به حساب تمام شده است. دوباره وارد حساب شو.',
  save: 'ذخیره انجام نشد. انتخاب‌ها حفظ شده‌اند؛ دوباره تلاش کن.',
};

/**
 * A failure is shown in one of two ways. Before she has changed anything, CycleState takes the
 * calendar's place and offers a retry. Once there are changes, the calendar stays and the words
 * appear below it, so that her choices remain in sight.
 */
export function LogPeriodScreen() {
  const params = useLocalSearchParams<{ date?: string; returnTo?: string }>();
  const styles = useThemedStyles(sheet);
  // True makes a successful save leave the screen the way she came; otherwise it leads to the
  // today tab.
  const editor = usePeriodEditor(params.returnTo === 'calendar');
  const { today, loaded, selection, failure, saving, changed } = editor;
  const [helpShown, setHelpShown] = useState(false);
  // Worked out once and never set again. The month is the timeline's key, so if it followed today,
  // a change of date could mount the timeline anew under her hands. A missing or unreadable date
  // falls back to today.
  const [month] = useState(() =>
    startOfJalaliMonth(parseISODate(params.date) ?? parseISODate(today) ?? new Date()),
  );
  // The back button takes the same way out as close and cancel, so the editor decides in one place
  // how to leave.
  useHardwareBack(editor.leave);
  // A gap day that she selects drops out of the set, so it loses both the gap look and the gap
  // name and is drawn as a plain selected day.
  const gaps = new Set(periodGapDays(loaded?.snapshot).filter((day) => !selection.includes(day)));
  // Pregnant means a blocked range without an end. One from 2026-06-20 with end null counts; one
  // that ended on 2026-06-25 doesn't, though its days remain blocked.
  const pregnant = loaded !== undefined && isPregnant(loaded);
  // The tour would cover what can't wait.
  const calm = loaded !== undefined && !urgentAdviceOn(today, loaded.snapshot);
  const { days, footer } = useEditorTour(calm && !pregnant && !failure && !helpShown);
  // Saving the same days again would not help after these two, so save is disabled. After a lost
  // connection or an ended login it stays enabled for another try.
  const refused = failure === 'conflict' || failure === 'pregnancy';

  return (
    <CalendarFrame>
      <CalendarHeader
        title="ویرایش پریود"
        disabled={saving}
        onClose={editor.leave}
        action={
          <CalendarIcon icon="help" label="راهنمای ثبت پریود" onPress={() => setHelpShown(true)} />
        }
      />
      {!pregnant && (
        <AppText maxFontSizeMultiplier={1.5} style={styles.instruction}>
          روزهایی را که پریود بودی انتخاب کن.
        </AppText>
      )}
      {!loaded || (failure && !changed) ? (
        <View style={styles.days}>
          <CycleState
            cycle={{
              loading: !loaded && !failure,
              error: failure !== undefined,
              retry: editor.retry,
            }}
          />
        </View>
      ) : (
        <>
          <View style={styles.notice}>
            <EditorNotice loaded={loaded} selection={selection} today={today} />
          </View>
          <CalendarWeekdays />
          <View ref={days} collapsable={false} style={styles.days}>
            <CalendarTimeline
              key={isoDateLocal(month)}
              edit
              initialMonth={month}
              selected={new Set(selection)}
              kindFor={(day) => (gaps.has(day) ? 'periodGap' : 'plain')}
              nameFor={(day) => (gaps.has(day) ? dayWords.periodGap : undefined)}
              disabled={saving}
              disabledAfter={today}
              disabledFor={editor.isFixed}
              onSelect={editor.toggle}
            />
          </View>
        </>
      )}
      {failure && changed && (
        <ScrollView style={styles.notice}>
          <AppText aria-live="polite" style={styles.failure}>
            {failureWords[failure]}
          </AppText>
          {failure === 'pregnancy' && <AdviceBox advice={meaningOf('pregnant').bleeding.advice} />}
        </ScrollView>
      )}
      <View ref={footer} collapsable={false} style={styles.footer}>
        <CalendarButton
          label="ذخیره"
          busy={saving}
          disabled={!loaded || !changed || refused}
          onPress={editor.save}
        />
        <CalendarButton text label="لغو" disabled={saving} onPress={editor.leave} />
      </View>
      {helpShown && (
        <CalendarSheet title="ثبت روزهای پریود" onClose={() => setHelpShown(false)}>
          <AppText style={styles.help}>
            برای انتخاب یا برداشتن هر روز، روی همان تاریخ بزن. با «ذخیره»، تغییرها ثبت می‌شوند.
            روزهای آینده قابل انتخاب نیستند.
          </AppText>
        </CalendarSheet>
      )}
    </CalendarFrame>
  );
}

/** Tells her once that days are chosen by touch and kept by saving. */
function useEditorTour(free: boolean) {
  // The refs go back to the screen, which attaches them to the days and the footer. The days exist
  // only after loading, which is why the tour must not be free before that.
  const days = useRef<View>(null);
  const footer = useRef<View>(null);
  // useTipSlot has to stand before free: the other way round, a false free would skip the hook,
  // and React needs the same hooks in each render.
  useSpotlightTour({
    id: 'log-period',
    active: useTipSlot('log-period') && free,
    steps: [
      { ...logPeriodTour.days, target: days },
      { ...logPeriodTour.save, target: footer },
    ],
    // Reads the store at the moment of finishing, without subscribing this screen to it.
    onFinish: () => useGuide.getState().dismissTip('log-period'),
  });
  return { days, footer };
}

/**
 * Shrinking is weighted by size. With one notice 200 high, the days at 168 and 50 too little room,
 * the notice gives up 100 × 200 of 20168 parts, about 49.6, and the days about 0.4.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    instruction: {
      ...calendarTypography.caption,
      paddingHorizontal: spacing.xl,
      textAlign: 'center',
      color: colors.muted,
    },
    // With large letters it leaves the days their room, and gives way before they do.
    notice: {
      flexGrow: 0,
      flexShrink: 100,
      marginVertical: spacing.sm,
      marginHorizontal: spacing.lg,
    },
    days: { flexGrow: 1, flexShrink: 1, flexBasis: 168 },
    failure: {
      ...calendarTypography.caption,
      paddingBottom: spacing.sm,
      color: colors.danger,
    },
    footer: {
      flexDirection: 'row-reverse',
      justifyContent: 'center',
      gap: spacing.md,
      padding: spacing.md,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.line,
    },
    help: { ...calendarTypography.body, color: colors.ink },
  });
