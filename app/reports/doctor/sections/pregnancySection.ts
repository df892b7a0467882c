/*
 * Builds the pregnancy block, its tiles and its overview sentence from `lmp` and the report's
 * date. pregnancyProgress gives either figures or a string, and a string leads to one fixed
 * sentence in place of age and due date. With figures, basisOf adds what the dating rests on.
 */
import { pregnancyProgress } from '@/cycle/rules/gestation';
import { lastPeriodBefore } from '@/cycle/rules/lastPeriod';
import type { Section } from '../doctorBlocks';
import type { ReportRecords } from '../doctorReport';
import { reportDate } from '../reportWords';
import { firstForDoctor } from './backgroundSection';

export function pregnancySection(records: ReportRecords): Section {
  const progress = pregnancyProgress(records.lmp, records.today);
  const first = firstForDoctor(records);
  const frame = { key: 'pregnancy' as const, title: 'بارداری', charts: [] };
  if (typeof progress === 'string') {
    const line = 'زمان بارداری ثبت نشده یا نیازمند بررسی است.';
    return { first, overview: [line], block: { ...frame, lines: [line] } };
  }
  const age = `${progress.week} هفته و ${progress.extra} روز`;
  const due = reportDate(progress.due);
  return {
    first,
    tiles: [
      { label: 'سن بارداری (تخمینی)', value: age },
      { label: 'زایمان احتمالی', value: due },
    ],
    overview: [`سن بارداری در تاریخ گزارش: ${age} (تخمینی)`],
    block: {
      ...frame,
      lines: [`${age} (تخمینی)`, `زایمان احتمالی: ${due}`, ...basisOf(records)],
    },
  };
}

function basisOf({ pregnancyDating: dating, lmp, snapshot }: ReportRecords): string[] {
  const basis = datingWords(dating);
  // With no entered due date or gestational age, `lmp` is itself the basis and is named as her
  // last period. Otherwise it isn't printed: the period shown is the one found before the latest
  // blocked range, which relies on that range being last in the list.
  if (!basis) return lmp ? [`اولین روز آخرین پریود: ${reportDate(lmp)}`] : [];
  const current = snapshot?.periodBlockedRanges.at(-1);
  const lastPeriod = snapshot && current && lastPeriodBefore(current.start, snapshot);
  return [basis, ...(lastPeriod ? [`آخرین پریود ثبت‌شده: ${reportDate(lastPeriod)}`] : [])];
}

/**
 * Missing dating and other methods both give undefined, which sends basisOf to `lmp`.
 */
function datingWords(dating: ReportRecords['pregnancyDating']): string | undefined {
  if (dating?.method === 'due_date') return 'مبنای محاسبه: تاریخ احتمالی زایمان واردشده';
  if (dating?.method !== 'gestational_age') return undefined;
  return `مبنای محاسبه: ${dating.weeks} هفته و ${dating.days} روز در ${reportDate(dating.asOf)}`;
}
