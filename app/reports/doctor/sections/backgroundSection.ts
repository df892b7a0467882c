import { pregnancyPositive } from 'domain/labels';
import { hormonalMethodOf, meaningOf } from 'domain/life/meanings';
import { answerLabels } from '@/core/answers/labels';
import { hasAny } from '@/cycle/data/dailyEntry';
import type { Section } from '../doctorBlocks';
import type { ReportRecords } from '../doctorReport';
import { reportDate } from '../reportWords';

/** What a doctor has to know before anything else. */
export function backgroundSection(records: ReportRecords): Section {
  const { named, earlier } = pastPregnancies(records);
  // Her periods may be back while the pregnancy still matters most.
  const first = firstForDoctor(records) ?? (records.life.maternity && named.at(-1));
  const lines = [
    ...named,
    ...positiveTests(records),
    ...presentState(records),
    ...pastMethod(records),
    ...earlier,
  ];
  const isNothingKnown = !first && lines.length === 0;
  return {
    first,
    overview: isNothingKnown
      ? ['بارداری قبلی، شیردهی یا روش جلوگیری ثبت نشده است.']
      : lines.filter((line) => line !== first),
  };
}

export const firstForDoctor = ({ life }: ReportRecords): string | undefined =>
  meaningOf(life.stage).forDoctor(life) ?? undefined;

/** For the next pregnancy they all matter; else it is enough to know that there were earlier ones. */
function pastPregnancies({ mode, snapshot, answers = {}, days: [first = ''] }: ReportRecords) {
  const ended = (snapshot?.periodBlockedRanges ?? []).filter(({ end }) => end);
  const named = ended.filter(({ end }) => mode === 'pregnancy' || (end ?? '') >= first);
  const hasEarlier =
    named.length < ended.length || (ended.length === 0 && answers.firstPregnancy === 'no');
  return {
    named: named.flatMap(({ end, ending }) => {
      const stage = ending === 'birth' ? 'sinceBirth' : 'sinceLoss';
      const life = { stage, since: end ?? undefined, lastPregnancy: ending } as const;
      return meaningOf(stage).forDoctor(life) ?? [];
    }),
    earlier: hasEarlier ? ['بارداری قبلی: بله، پیش از این بازه'] : [],
  };
}

function positiveTests({ entries }: ReportRecords): string[] {
  const days = entries
    .filter((entry) => hasAny(entry, [pregnancyPositive]))
    .map(({ date }) => date);
  return days.length > 0 ? [`تست بارداری مثبت: ${days.map(reportDate).join('، ')}`] : [];
}

function presentState({ mode, answers = {}, life }: ReportRecords): string[] {
  // Her answers are from before the pregnancy.
  if (mode === 'pregnancy') return [];
  const { postpartumStatus, contraception = 'undisclosed' } = answers;
  const other =
    contraception === 'undisclosed'
      ? []
      : `روش جلوگیری: ${answerLabels.contraception[contraception] ?? 'دیگر'}`;
  return [
    postpartumStatus === 'breastfeeding' ? 'در حال شیردهی' : [],
    hormonalMethodOf(life) ?? other,
  ].flat();
}

/** What she has left off still explains the bleeds of that time. */
function pastMethod({ life, snapshot, days: [first = ''] }: ReportRecords): string[] {
  const wasHormonal = snapshot?.episodes.some(
    ({ start, excludedReason }) => start >= first && excludedReason === 'hormonal_method',
  );
  return wasHormonal && !life.method ? ['روش جلوگیری هورمونی در بخشی از این بازه، حالا نه'] : [];
}
