import { ageOn } from 'domain/answers';
import type { AccountAnswers } from 'domain/api/accountAnswers';
import type { DateKey } from 'domain/dateKeys';
import { answerLabels } from '@/core/answers/labels';
import type { DoctorDetails } from './doctorReport';
import type { SectionKey } from './doctorSections';

type DetailKey = Exclude<keyof DoctorDetails, 'selectedNoteDate'>;

/** What she can add in her own words; some belong to a section and come with it. */
export const detailFields: {
  key: DetailKey;
  label: string;
  hint: string;
  section?: SectionKey;
}[] = [
  { key: 'age', label: 'سن', hint: 'سن به سال، اختیاری' },
  { key: 'reason', label: 'دلیل مراجعه', hint: 'موضوعی که می‌خواهی با پزشک مطرح کنی' },
  {
    key: 'context',
    label: 'سابقه و وضعیت مرتبط',
    hint: 'در صورت تمایل: سابقهٔ بیماری، بارداری یا شیردهی، روش پیشگیری و حساسیت دارویی',
  },
  {
    key: 'bleeding',
    label: 'جزئیات خون‌ریزی',
    hint: 'تاریخ، شدت، لکه‌بینی بین پریودها، لخته و دفعات تعویض محصولات قاعدگی',
    section: 'bleeding',
  },
  {
    key: 'symptoms',
    label: 'جزئیات علائم',
    hint: 'نام علامت، تاریخ، شدت و تأثیر بر فعالیت روزانه',
    section: 'symptoms',
  },
  {
    key: 'medications',
    label: 'جزئیات مصرف دارو',
    hint: 'نام دارو، مقدار هر نوبت، دفعات مصرف و تاریخ‌ها',
    section: 'medications',
  },
];

type Known = { answers?: AccountAnswers; today: DateKey };

/** What her profile tells already, for her to change or to clear. */
export function knownDetails({ answers = {}, today }: Known): DoctorDetails {
  const conditions = answers.conditions?.filter((code) => code !== 'none' && code !== 'unknown');
  return {
    age: ageOn(today, answers.birthYearJalali)?.toString(),
    context: conditions?.flatMap((code) => answerLabels.conditions[code] ?? []).join('، '),
  };
}
