import type { DailyEntry } from 'domain/api/daily';
import { toUiDigits } from 'domain/digits';
import { hasDailyData } from '@/cycle/data/dailyEntry';
import { isTestResult } from './testGroups';

/** Says how many signs she logged on a day, or what she logged in their place. */
export function loggedWords(entry: DailyEntry): string {
  if (!hasDailyData(entry)) return 'برای این روز هنوز ثبتی نداری';
  const signs = entry.symptoms.filter((label) => !isTestResult(label));
  const isTested = signs.length < entry.symptoms.length;
  const count = `${toUiDigits(signs.length)} علامت ثبت‌شده`;
  if (signs.length > 0) return isTested ? `${count} · نتیجهٔ تست ثبت شده` : count;
  const others = [
    isTested && 'نتیجهٔ تست',
    entry.checkIn && 'حال روز',
    entry.medications.length > 0 && 'دارو',
    entry.waterGlasses > 0 && 'آب',
    entry.weightKg && 'وزن',
    entry.basalTemperatureC && 'دمای پایه',
    entry.note && 'یادداشت',
  ];
  return `ثبت‌شده: ${others.filter(Boolean).join('، ')}`;
}
