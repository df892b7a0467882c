import { toUiDigits } from 'domain/digits';
import { experienceProfiles } from '@/core/answers/experienceProfiles';
import { loggedDays } from '../figures/days';
import { reportDays } from '../reportStart';
import type { Section } from './doctorBlocks';
import type { DoctorReport, DoctorReportInput, ReportRecords } from './doctorReport';
import type { SectionKey } from './doctorSections';
import { reportDate } from './reportWords';
import { backgroundSection } from './sections/backgroundSection';
import { bleedingSection, cyclesSection, periodsSection } from './sections/cycleSections';
import { medicationsSection, notesSection, sexSection } from './sections/loggedSections';
import { fertilitySection, measurementsSection } from './sections/measuredSections';
import { pregnancySection } from './sections/pregnancySection';
import { symptomsSection } from './sections/symptomsSection';
import { tellsPregnancy, toldRecords } from './toldRecords';

/** In the order of the page, whatever the order of the switches. */
const sections: { key: SectionKey; build: (records: ReportRecords) => Section }[] = [
  { key: 'background', build: backgroundSection },
  { key: 'pregnancy', build: pregnancySection },
  { key: 'cycles', build: cyclesSection },
  { key: 'periods', build: periodsSection },
  { key: 'bleeding', build: bleedingSection },
  { key: 'fertility', build: fertilitySection },
  { key: 'symptoms', build: symptomsSection },
  { key: 'medications', build: medicationsSection },
  { key: 'measurements', build: measurementsSection },
  { key: 'sex', build: sexSection },
  { key: 'notes', build: notesSection },
];

export function buildDoctorReport(input: DoctorReportInput): DoctorReport {
  const records = recordsOf(input);
  const { today, details } = input;
  const start = records.days[0] ?? today;
  const chosen: Section[] = sections
    .filter(({ key }) => input.sections.has(key))
    .map(({ build }) => build(records));
  return {
    title: 'گزارش وضعیت کلوا',
    mode:
      input.mode !== 'pregnancy' || tellsPregnancy(input)
        ? experienceProfiles[input.mode].title
        : undefined,
    range: `${reportDate(start)} تا ${reportDate(today)}`,
    gregorianRange: `${start} تا ${today}`,
    created: reportDate(today),
    disclaimer: 'این گزارش از ثبت‌های خودم در کلوا ساخته شده است. پیش‌بینی‌ها تخمینی‌اند.',
    first: chosen.find(({ first }) => first)?.first,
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
  const told = toldRecords(input);
  const entries = [...told.entries.values()]
    .filter(({ date }) => start <= date && date <= input.today)
    .sort((one, other) => (one.date < other.date ? -1 : 1));
  const periodDays = (input.snapshot?.periodDays ?? []).filter(
    (day) => start <= day && day <= input.today,
  );
  const entryMap = new Map(entries.map((entry) => [entry.date, entry]));
  return { ...told, entries, entryMap, days, periodDays };
}

function coverageOf({ days, entryMap, periodDays }: ReportRecords): string {
  const covered = loggedDays(entryMap, periodDays).size;
  return `${covered} روز از ${days.length} روز بازه دارای ثبت روزانه یا پریود است. ${days.length - covered} روز ثبت ندارد. ثبت‌نشدن علامت به معنی نداشتن آن نیست.`;
}

export function doctorReportText(input: DoctorReportInput): string {
  const report = buildDoctorReport(input);
  const paragraphs = [
    [report.title, `بازه: ${report.range}`, report.disclaimer].join('\n'),
    ...(report.first ? [report.first] : []),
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
