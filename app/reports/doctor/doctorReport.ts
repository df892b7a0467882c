import type { AccountAnswers } from 'domain/api/accountAnswers';
import type { DailyEntry } from 'domain/api/daily';
import type { PregnancyDating } from 'domain/cycle/pregnancy';
import type { DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import { experienceProfiles } from '@/core/answers/experienceProfiles';
import { type Entries, loggedDays } from '../figures/days';
import { type ReportSpan, reportDays } from '../reportStart';
import { type ReportBlock, type Section, sections } from './doctorBlocks';
import type { SectionKey } from './doctorSections';
import { reportDate } from './reportWords';

/** What she adds in her own words; kept nowhere. */
export type DoctorDetails = {
  age?: string;
  reason?: string;
  context?: string;
  bleeding?: string;
  symptoms?: string;
  medications?: string;
  /** The day whose note stands on the first page. */
  selectedNoteDate?: DateKey;
};

export type DoctorReportInput = ReportSpan & {
  sections: ReadonlySet<SectionKey>;
  entries: Entries;
  pregnancyDating?: PregnancyDating | null;
  answers?: Pick<AccountAnswers, 'postpartumStatus' | 'contraception'>;
  details: DoctorDetails;
};

export type LabelledText = { label: string; value: string };

export type DoctorReport = {
  title: string;
  mode: string;
  range: string;
  gregorianRange: string;
  created: string;
  disclaimer: string;
  summary: LabelledText[];
  patient: LabelledText[];
  overview: string[];
  /** How much of the time she logged at all. */
  coverage: string;
  blocks: ReportBlock[];
};

/** What the sections are computed from: her records from the first to the last day. */
export type ReportRecords = Omit<DoctorReportInput, 'entries'> & {
  entries: DailyEntry[];
  entryMap: Entries;
  days: DateKey[];
  periodDays: DateKey[];
};

export function buildDoctorReport(input: DoctorReportInput): DoctorReport {
  const records = recordsOf(input);
  const { today, details } = input;
  const start = records.days[0] ?? today;
  const chosen: Section[] = sections
    .filter(({ key }) => input.sections.has(key))
    .map(({ build }) => build(records));
  return {
    title: 'گزارش وضعیت کلوا',
    mode: experienceProfiles[input.mode].title,
    range: `${reportDate(start)} تا ${reportDate(today)}`,
    gregorianRange: `${start} تا ${today}`,
    created: reportDate(today),
    disclaimer: 'این گزارش از ثبت‌های خودم در کلوا ساخته شده است. پیش‌بینی‌ها تخمینی‌اند.',
    summary: chosen.flatMap(({ tiles = [] }) => tiles).slice(0, 4),
    patient: [
      { label: 'سن (به گفتهٔ کاربر)', value: typed(details.age) },
      { label: 'دلیل مراجعه', value: typed(details.reason) },
      { label: 'سابقه و وضعیت مرتبط، به گفتهٔ کاربر', value: typed(details.context) },
    ],
    overview: chosen.flatMap(({ overview = [] }) => overview),
    coverage: coverageOf(records),
    blocks: chosen.flatMap(({ block }) => block ?? []),
  };
}

const typed = (text: string | undefined) => text?.trim() || 'وارد نشده';

function recordsOf(input: DoctorReportInput): ReportRecords {
  const days = reportDays(input);
  const start = days[0] ?? input.today;
  const entries = [...input.entries.values()]
    .filter(({ date }) => start <= date && date <= input.today)
    .sort((one, other) => (one.date < other.date ? -1 : 1));
  const periodDays = (input.snapshot?.periodDays ?? []).filter(
    (day) => start <= day && day <= input.today,
  );
  const entryMap = new Map(entries.map((entry) => [entry.date, entry]));
  return { ...input, entries, entryMap, days, periodDays };
}

function coverageOf({ days, entryMap, periodDays }: ReportRecords): string {
  const covered = loggedDays(entryMap, periodDays).size;
  return `${covered} روز از ${days.length} روز بازه دارای ثبت روزانه یا پریود است. ${days.length - covered} روز ثبت ندارد. ثبت‌نشدن علامت به معنی نداشتن آن نیست.`;
}

export function doctorReportText(input: DoctorReportInput): string {
  const report = buildDoctorReport(input);
  const paragraphs = [
    [report.title, `بازه: ${report.range}`, report.disclaimer].join('\n'),
    ...report.patient.map(({ label, value }) => `${label}: ${value}`),
    report.coverage,
    ...report.overview,
    ...report.blocks.map(({ title, lines, table, pageLines = [] }) =>
      [
        title,
        ...lines.map((line) => `- ${line}`),
        ...(table?.rows.map((row) => row.join(' | ')) ?? []),
        ...pageLines.filter((line) => !lines.includes(line)),
      ].join('\n'),
    ),
  ];
  return toUiDigits(paragraphs.join('\n\n'));
}
