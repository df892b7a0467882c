/*
 * Draws the status report from one `useReportData` result, either as a tab or on top of another
 * screen. `StatusReport` holds the chosen range and the chapter navigation, and shows a loading or
 * failure state in place of the chapters until the data are ready. `Chapters` picks the report
 * that fits the mode, while `ReportFrame` supplies the title and the actions around it. The range
 * feeds the segment's caption, the chapters outside pregnancy and the route to the doctor's
 * report, so these speak of the same span.
 */
import { formatDateKey } from 'domain/jalali';
import { meaningOf } from 'domain/life/meanings';
import { router } from 'expo-router';
import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { experienceProfiles } from '@/core/answers/experienceProfiles';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { JournalIcon } from '@/core/widgets/journal/JournalIcon';
import { pregnancyProgress } from '@/cycle/rules/gestation';
import { GuideTip } from '@/guide/GuideTip';
import { markGuideTask } from '@/guide/guideStore';
import { HelpHint } from '@/guide/HelpHint';
import { CycleReport } from './cycle/CycleReport';
import { doctorSections } from './doctor/doctorSections';
import { ChapterChips } from './kit/ChapterChips';
import { DoctorCard } from './kit/DoctorCard';
import { ChapterContext } from './kit/ReportChapter';
import { ReportSegment } from './kit/ReportSegment';
import { ReportState } from './kit/ReportState';
import { PerimenopauseReport } from './perimenopause/PerimenopauseReport';
import { PregnancyReport } from './pregnancy/PregnancyReport';
import { firstRange, type ReportRange, rangesOf } from './ranges';
import { reportDays, reportStart } from './reportStart';
import { reportTexts } from './reportTexts';
import { TtcReport } from './trying/TtcReport';
import { useChapters } from './useChapters';
import { type ReportData, useReportData } from './useReportData';

/** The report as a tab. */
export function AnalysisTab() {
  // The empty list runs this once per mount, whether or not the data have arrived. Opening the
  // report through `GraphsScreen` does not mark the task.
  useEffect(() => markGuideTask('view-report'), []);
  return <StatusReport asTab />;
}

/** The same report on top of another screen. */
export const GraphsScreen = () => <StatusReport asTab={false} />;

function StatusReport({ asTab }: { asTab: boolean }) {
  const styles = useThemedStyles(sheet);
  const data = useReportData();
  const { mode } = data;
  const [range, setRange] = useState(() => firstRange(mode));
  const { active, open, scroll, onScroll, register } = useChapters(mode);
  // Shared by the frame's button and the card below the chapters, so both pass on the range
  // selected at that moment. Route params travel as text, hence the `String`.
  const openDoctorReport = () =>
    router.push({ pathname: '/(app)/doctor-report', params: { range: String(range) } });
  // Stricter than `hasChapters`, which does not look at `loading`: the chips can already stand
  // there while the space below them still shows the loading state.
  const isReady = !data.loading && !data.failed;
  // A failure removes the chips. In pregnancy they also need a progress that comes out as an
  // object from `lmp` and today; for any other result the chips stay away and the content gets the
  // `waiting` padding in their place.
  const hasChapters =
    !data.failed &&
    (mode !== 'pregnancy' || typeof pregnancyProgress(data.lmp, data.today) === 'object');
  const { doctor } = reportTexts[mode];
  // Nothing stands above what can't wait.
  const actNow = data.life && meaningOf(data.life.stage).actNow;
  // The frame surrounds the loading and failure states too, so the title, the help and the
  // doctor's button stay in reach while there are no chapters.
  return (
    <ReportFrame asTab={asTab} mode={mode} onDoctorReport={openDoctorReport}>
      {hasChapters && (
        <ChapterChips chapters={reportTexts[mode].chapters} active={active} onSelect={open} />
      )}
      <ScrollView
        ref={scroll}
        onScroll={onScroll}
        scrollEventThrottle={32}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, !hasChapters && styles.waiting]}
      >
        {asTab && !actNow && <GuideTip id="analysis" />}
        {mode !== 'pregnancy' && (
          <ReportSegment
            options={rangesOf(data)}
            selected={range}
            onSelect={setRange}
            caption={`${formatDateKey(reportStart({ ...data, range }), 'MMMM yyyy')} تا امروز`}
          />
        )}
        {isReady ? (
          <ChapterContext value={register}>
            <Chapters data={data} range={range} />
            <DoctorCard
              {...doctor}
              sections={doctorSections[mode].filter(({ on }) => on).map(({ title }) => title)}
              onPress={openDoctorReport}
            />
          </ChapterContext>
        ) : (
          <ReportState loading={data.loading} onRetry={data.retry} />
        )}
      </ScrollView>
    </ReportFrame>
  );
}

/**
 * Rendered only when loading is over and has not failed. The snapshot can still be absent, which
 * is why its episodes are read with `?.` below.
 */
function Chapters({ data, range }: { data: ReportData; range: ReportRange }) {
  const { mode, snapshot, entries, today, lmp, life } = data;
  // Computed in one place, so the cycle and the trying reports get the same range and the same
  // `days` for it.
  const inputs = { snapshot, entries, today, range, days: reportDays({ ...data, range }) };
  // Pregnancy takes no range: its segment is hidden above, and the report works from `lmp`, `life`
  // and the entries.
  if (mode === 'pregnancy')
    return <PregnancyReport entries={entries} today={today} lmp={lmp} life={life} />;
  if (mode === 'ttc') return <TtcReport {...inputs} />;
  if (mode === 'cycle') return <CycleReport {...inputs} />;
  // Any mode not handled above ends here. Without a snapshot the starts are an empty list, so the
  // report need not handle undefined.
  const starts = snapshot?.episodes.map(({ start }) => start) ?? [];
  return <PerimenopauseReport entries={entries} today={today} months={range} starts={starts} />;
}

type FrameProps = {
  asTab: boolean;
  mode: ReportData['mode'];
  onDoctorReport: () => void;
  children: ReactNode;
};

/**
 * Puts the same children and actions into one of two frames, so a change to the actions shows in
 * both. Only the tab names the current mode under its title.
 */
function ReportFrame({ asTab, mode, onDoctorReport, children }: FrameProps) {
  const styles = useThemedStyles(sheet);
  const title = mode === 'pregnancy' ? 'گزارش بارداری' : 'گزارش';
  const actions = (
    <>
      <HelpHint id="report" />
      <JournalIcon icon="legal" label="گزارش برای پزشک" onPress={onDoctorReport} />
    </>
  );
  if (!asTab)
    return (
      <JournalFrame>
        <JournalHeader title={title} actions={actions} />
        {children}
      </JournalFrame>
    );
  // Only the top edge is inset, so the scrolling content runs down to the lower end of the space
  // the tab is given.
  return (
    <SafeAreaView edges={['top']} style={styles.tab}>
      <View style={styles.header}>
        <View style={styles.titles}>
          <AppText weight="bold" role="heading" style={styles.title}>
            {title}
          </AppText>
          <AppText style={styles.subtitle}>{experienceProfiles[mode].title}</AppText>
        </View>
        {actions}
      </View>
      {children}
    </SafeAreaView>
  );
}

/**
 * Takes the palette as an argument and holds no fixed colours, so `useThemedStyles` can build it
 * for the palette in use. Both `StatusReport` and `ReportFrame` draw their styles from it.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    tab: { flex: 1, backgroundColor: home.background },
    header: {
      minHeight: 56,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      paddingTop: spacing.sm,
      paddingHorizontal: spacing.xl,
    },
    titles: { flex: 1 },
    title: { ...homeTypography.greeting, color: home.ink },
    subtitle: { ...homeTypography.caption, color: home.muted },
    content: { gap: spacing.lg, paddingHorizontal: spacing.xl, paddingBottom: spacing.xxl },
    // The chips, which keep the header apart, are not there.
    waiting: { paddingTop: spacing.sm },
  });
