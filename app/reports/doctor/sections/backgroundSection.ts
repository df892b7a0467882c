import { pregnancyPositive } from 'domain/labels';
import { accountContext } from '@/core/answers/accountContext';
import { answerLabels } from '@/core/answers/labels';
import { hasAny } from '@/cycle/data/dailyEntry';
import type { Section } from '../doctorBlocks';
import type { ReportRecords } from '../doctorReport';
import { reportDate } from '../reportWords';

/** What a doctor has to know before anything else. */
export function backgroundSection(records: ReportRecords): Section {
  const lines = [
    ...pastPregnancies(records),
    ...positiveTests(records),
    ...presentState(records),
    ...pastMethod(records),
  ];
  return {
    overview: lines.length > 0 ? lines : ['بارداری قبلی، شیردهی یا روش جلوگیری ثبت نشده است.'],
  };
}

/** For the next pregnancy they all matter, however long ago. */
function pastPregnancies({ mode, snapshot, days: [first = ''] }: ReportRecords): string[] {
  return (snapshot?.periodBlockedRanges ?? []).flatMap(({ end, ending }) => {
    if (!end || (mode !== 'pregnancy' && end < first)) return [];
    return ending === 'birth'
      ? `زایمان: ${reportDate(end)}`
      : `بارداری پایان‌یافته در ${reportDate(end)}`;
  });
}

function positiveTests({ entries }: ReportRecords): string[] {
  const days = entries
    .filter((entry) => hasAny(entry, [pregnancyPositive]))
    .map(({ date }) => date);
  return days.length > 0 ? [`تست بارداری مثبت: ${days.map(reportDate).join('، ')}`] : [];
}

function presentState({ mode, answers = {} }: ReportRecords): string[] {
  // Her answers are from before the pregnancy.
  if (mode === 'pregnancy') return [];
  const { postpartumStatus, contraception } = answers;
  return [
    ...(postpartumStatus === 'breastfeeding' ? ['در حال شیردهی'] : []),
    ...(contraception && contraception !== 'undisclosed'
      ? [`روش جلوگیری: ${answerLabels.contraception[contraception]}`]
      : []),
  ];
}

/** What she has left off still explains the bleeds of that time. */
function pastMethod({ mode, answers = {}, snapshot, days: [first = ''] }: ReportRecords): string[] {
  const wasHormonal = snapshot?.episodes.some(
    ({ start, excludedReason }) => start >= first && excludedReason === 'hormonal_method',
  );
  const isHormonal = accountContext(mode, answers).hormonalMethod !== 'none';
  return wasHormonal && !isHormonal ? ['روش جلوگیری هورمونی در بخشی از این بازه، حالا نه'] : [];
}
