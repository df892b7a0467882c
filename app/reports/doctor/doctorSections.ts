import type { ExperienceMode } from 'domain/experience';
import { readingTitles } from './readings';

export type SectionKey =
  | 'background'
  | 'pregnancy'
  | 'cycles'
  | 'periods'
  | 'bleeding'
  | 'fertility'
  | 'symptoms'
  | 'medications'
  | 'measurements'
  | 'sex'
  | 'notes';

type DoctorSection = { key: SectionKey; title: string; detail: string; on: boolean };

const background: DoctorSection = {
  key: 'background',
  title: 'سابقهٔ بارداری و روش جلوگیری',
  detail: 'زایمان یا پایان بارداری، شیردهی، تست مثبت و روش جلوگیری',
  on: true,
};
const bleeding: DoctorSection = {
  key: 'bleeding',
  title: 'خون‌ریزی و لکه‌بینی',
  detail: 'روزهای ثبت و توضیح‌های تکمیلی',
  on: true,
};
const medications: DoctorSection = {
  key: 'medications',
  title: 'دارو و مکمل',
  detail: 'نام و تعداد روزهای ثبت',
  on: true,
};
const sex: DoctorSection = {
  key: 'sex',
  title: 'رابطه',
  detail: 'تعداد روزهای ثبت و قرص پیشگیری اضطراری',
  on: false,
};
const notes: DoctorSection = {
  key: 'notes',
  title: 'یادداشت‌های شخصی',
  detail: 'متن یادداشت‌ها کامل می‌آید',
  on: false,
};
const symptomDays = 'تعداد روزهای هر علامت';
const cycleDates = 'تاریخ شروع، طول چرخه و پریود';
const readings = 'آخرین ثبت و تعداد ثبت‌ها';

/** What the report for the doctor can hold, and whether it does when the composer opens. */
export const doctorSections: Record<ExperienceMode, DoctorSection[]> = {
  cycle: [
    background,
    { key: 'cycles', title: 'خلاصهٔ چرخه‌ها', detail: cycleDates, on: true },
    bleeding,
    { key: 'symptoms', title: 'علائم و حال', detail: symptomDays, on: true },
    medications,
    { key: 'measurements', title: readingTitles('cycle'), detail: readings, on: true },
    sex,
    notes,
  ],
  ttc: [
    background,
    { key: 'cycles', title: 'طول چرخه‌ها', detail: cycleDates, on: true },
    bleeding,
    {
      key: 'fertility',
      title: 'تست‌های تخمک‌گذاری و دمای پایه',
      detail: 'تاریخ تست‌های مثبت و منفی',
      on: true,
    },
    medications,
    { key: 'symptoms', title: 'علائم', detail: symptomDays, on: false },
    sex,
    notes,
  ],
  pregnancy: [
    background,
    {
      key: 'pregnancy',
      title: 'هفته و زایمان احتمالی',
      detail: 'بر اساس زمان بارداری ثبت‌شده',
      on: true,
    },
    bleeding,
    {
      key: 'measurements',
      title: readingTitles('pregnancy'),
      detail: 'اولین و آخرین ثبت',
      on: true,
    },
    { key: 'symptoms', title: 'علائم', detail: symptomDays, on: true },
    medications,
    sex,
    notes,
  ],
  perimenopause: [
    background,
    bleeding,
    { key: 'symptoms', title: 'علائم', detail: 'گرگرفتگی، خواب، حال و بقیهٔ علائم', on: true },
    { key: 'periods', title: 'فاصلهٔ پریودها', detail: 'تاریخ شروع و فاصله‌ها', on: true },
    medications,
    { key: 'measurements', title: readingTitles('perimenopause'), detail: readings, on: false },
    sex,
    notes,
  ],
};
