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
