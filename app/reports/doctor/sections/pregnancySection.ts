import { pregnancyProgress } from '../../figures/pregnancy';
import type { Section } from '../doctorBlocks';
import type { ReportRecords } from '../doctorReport';
import { reportDate } from '../reportWords';

export function pregnancySection(records: ReportRecords): Section {
  const progress = pregnancyProgress(records.lmp, records.today);
  const frame = { key: 'pregnancy' as const, title: 'بارداری', charts: [] };
  if (typeof progress === 'string') {
    const line = 'زمان بارداری ثبت نشده یا نیازمند بررسی است.';
    return { overview: [line], block: { ...frame, lines: [line] } };
  }
  const age = `${progress.week} هفته و ${progress.extra} روز`;
  const due = reportDate(progress.due);
  return {
    tiles: [
      { label: 'سن بارداری (تخمینی)', value: age },
      { label: 'زایمان احتمالی', value: due },
    ],
    overview: [`سن بارداری در تاریخ گزارش: ${age} (تخمینی)`],
    block: {
      ...frame,
      lines: [`${age} (تخمینی)`, `زایمان احتمالی: ${due}`, basisOf(records)],
    },
  };
}

function basisOf({ pregnancyDating: dating, lmp = '' }: ReportRecords): string {
  if (dating?.method === 'due_date') return 'مبنای محاسبه: تاریخ احتمالی زایمان واردشده';
  if (dating?.method === 'gestational_age')
    return `مبنای محاسبه: ${dating.weeks} هفته و ${dating.days} روز در ${reportDate(dating.asOf)}`;
  return `اولین روز آخرین پریود: ${reportDate(lmp)}`;
}
