/*
 * Lets her choose range, sections, name, details and notes for the doctor's report, and send it.
 * useReportData brings the records, useComposer holds the choices, and the cards below read and
 * change that one composer. Until the data is there, a loading or retry state stands in for the
 * cards, while the range can already be chosen.
 */
import { useLocalSearchParams } from 'expo-router';
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { useEditorExit } from '@/core/navigation/useEditorExit';
import { AppText } from '@/core/widgets/AppText';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { ScreenHelpLink } from '@/guide/ScreenHelpLink';
import { ReportSegment } from '../kit/ReportSegment';
import { ReportState } from '../kit/ReportState';
import { reportStyles } from '../kit/reportStyles';
import { rangesOf } from '../ranges';
import { reportStart } from '../reportStart';
import { useReportData } from '../useReportData';
import { DetailsCard } from './DetailsCard';
import { NameCard } from './NameCard';
import { NoteChoice } from './NoteChoice';
import { reportDate } from './reportWords';
import { SectionsCard } from './SectionsCard';
import { SendPanel } from './SendPanel';
import { useComposer } from './useComposer';

/** Where she puts together what her doctor gets to see. */
export function DoctorReportScreen() {
  // The range may come with the route, and may be missing. It is handed to the composer, and from
  // then on the screen reads the composer's range alone.
  const params = useLocalSearchParams<{ range?: string }>();
  const report = useThemedStyles(reportStyles);
  const styles = useThemedStyles(sheet);
  // Asks for the doctor's variant of the data; the mode in it decides on the range switch and the
  // sections offered.
  const data = useReportData({ forDoctor: true });
  const composer = useComposer(data, params.range);
  // Closing goes through the editor's exit, which is told whether there is unsent text. The
  // details are not kept in the account, so leaving would lose them.
  const leave = useEditorExit(composer.hasUnsentText, leaveScreen);
  // The chosen range is spread in last so that it wins over a field of that name in the data. This
  // runs on each render, also while loading or after a failure, so it has to cope with missing
  // records. The same start is shown as the beginning of the range and bounds the notes on offer.
  const start = reportStart({ ...data, range: composer.range });
  return (
    <JournalPage title="گزارش برای پزشک" onClose={leave} style={styles.content}>
      <AppText weight="bold" role="heading" style={styles.title}>
        چه چیزهایی در گزارش باشد؟
      </AppText>
      <AppText style={report.body}>
        فقط بخش‌هایی که روشن کنی در گزارش می‌آیند. در فایل PDF جدول و نمودار هم هست.
      </AppText>
      {data.mode !== 'pregnancy' && (
        <ReportSegment
          options={rangesOf(data)}
          selected={composer.range}
          onSelect={composer.setRange}
        />
      )}
      {data.loading || data.failed ? (
        <ReportState loading={data.loading} onRetry={data.retry} />
      ) : (
        <>
          <AppText style={report.muted}>{`بازه: ${reportDate(start)} تا امروز`}</AppText>
          <SectionsCard mode={data.mode} composer={composer} />
          <NameCard composer={composer} />
          <DetailsCard composer={composer} />
          {composer.sections.has('notes') && (
            <NoteChoice
              entries={data.entries}
              start={start}
              today={data.today}
              composer={composer}
            />
          )}
          <SendPanel composer={composer} />
        </>
      )}
      <ScreenHelpLink helpId="doctor-report" />
    </JournalPage>
  );
}

/**
 * Built from the palette, so the title follows the theme.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    content: { gap: spacing.md, padding: spacing.xl },
    title: { ...homeTypography.heading, color: home.ink },
  });
