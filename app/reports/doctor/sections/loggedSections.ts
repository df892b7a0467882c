/*
 * Turns daily entries into three blocks of the report: medicines, sex and notes. Each builder
 * takes the same records and returns a fresh Section, so their order doesn't matter. The first two
 * share the name pattern for emergency pills: a name it matches is left out of the medicines and
 * dated in the sex block instead. Without data a block still comes back, with a sentence or a zero
 * in place of rows.
 */
import { sexLabels } from 'domain/labels';
import { hasAny } from '@/diary/dailyEntry';
import type { Section } from '../doctorBlocks';
import type { ReportRecords } from '../doctorReport';
import { reportDate, reportDates } from '../reportWords';
import { isOn } from '../toldRecords';

/** Tells of sex, and is as much her own affair. */
const isEmergencyPill = (name: string) => /اورژانسی|اضطراری|لوونورژسترل|پریستال|پستینور/.test(name);

/** Tells of contraception, which is part of her background. */
const isContraceptive = (name: string) =>
  /ضد.?بارداری|جلوگیری|پیشگیری|لینسترنول|مدروکسی|یاسمین|(^|\s)(ال.?دی|اچ.?دی|ld|hd)(\s|$)/i.test(
    name,
  );

export function medicationsSection(records: ReportRecords): Section {
  const { entries, details } = records;
  // An emergency pill is hidden here whatever is switched on; other contraceptives show only while
  // the background section is on.
  const isHidden = (name: string) =>
    isEmergencyPill(name) || (isContraceptive(name) && !isOn(records, 'background'));
  const days = new Map<string, string[]>();
  // The Set makes a name listed twice in one entry count as one day. Without it the date would be
  // stored twice and the total would be too high.
  for (const { date, medications } of entries)
    for (const name of new Set(medications))
      if (!isHidden(name)) days.set(name, [...(days.get(name) ?? []), date]);
  // The sort is stable, so equal names stay in the order they were first seen: A on 2 days, B on 5
  // and C on 2 give B, A, C.
  const ranked = [...days].sort(([, one], [, other]) => other.length - one.length);
  const own = details.medications?.trim();
  return {
    block: {
      key: 'medications',
      title: 'دارو و مکمل (تعداد روز)',
      lines:
        ranked.length > 0
          ? ranked.map(([name, dates]) => `${name}: ${dates.length}`)
          : ['دارو یا مکملی ثبت نشده است.'],
      pageLines: [
        own
          ? `توضیح کاربر دربارهٔ مقدار و دفعات مصرف: ${own}`
          : 'مقدار و دفعات مصرف در هر روز: ثبت نشده. تعداد روزهای ثبت، تعداد نوبت‌های مصرف نیست.',
      ],
      ...(ranked.length > 0 && {
        table: {
          head: ['دارو یا مکمل', 'تعداد روز', 'تاریخ ثبت'],
          rows: ranked.map(([name, dates]) => [name, String(dates.length), reportDates(dates)]),
        },
      }),
      charts: [],
    },
  };
}

export function sexSection({ entries }: ReportRecords): Section {
  const days = entries.filter((entry) => hasAny(entry, sexLabels)).length;
  // Filtered apart from the sex labels, so a pill taken on a day without such a label is still
  // dated, even under a count of 0 days.
  const pills = entries.filter(({ medications }) => medications.some(isEmergencyPill));
  const lines = [
    `${days} روز ثبت`,
    ...(pills.length > 0
      ? [`قرص پیشگیری اضطراری: ${reportDates(pills.map(({ date }) => date))}`]
      : []),
  ];
  return { block: { key: 'sex', title: 'رابطه', lines, charts: [] } };
}

export function notesSection({ entries, details }: ReportRecords): Section {
  const notes = entries
    .map(({ date, note }) => ({ date, written: reportDate(date), note: note.trim() }))
    .filter(({ note }) => note !== '');
  // Looked up after blank notes are dropped: a selected date whose note is only spaces finds
  // nothing, and the overview stays undefined.
  const selected = notes.find(({ date }) => date === details.selectedNoteDate);
  return {
    overview: selected && [`یادداشت منتخب کاربر (${selected.written}): ${selected.note}`],
    block: {
      key: 'notes',
      title: 'یادداشت‌ها',
      lines:
        notes.length > 0
          ? notes.map(({ written, note }) => `${written}: ${note}`)
          : ['یادداشتی در این بازه ثبت نشده است.'],
      ...(notes.length > 0 && {
        table: {
          head: ['تاریخ', 'یادداشت'],
          rows: notes.map(({ written, note }) => [written, note]),
        },
      }),
      charts: [],
    },
  };
}
