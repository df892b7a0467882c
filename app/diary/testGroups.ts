import {
  lhNegative,
  lhPositive,
  pregnancyFaint,
  pregnancyNegative,
  pregnancyPositive,
} from 'domain/labels';
import type { Palette } from '@/core/design/palettes';

/** The results of one kind of test, of which a day holds at most one. */
type TestGroup = {
  title: string;
  tint: keyof Palette['log'];
  options: {
    /** As it is stored. */
    value: string;
    /** As it reads under the group's title. */
    label: string;
  }[];
};

export const ovulationTest: TestGroup = {
  title: 'تست تخمک‌گذاری',
  tint: 'test',
  options: [
    { value: 'تست تخمک‌گذاری نگرفتم', label: 'تست نگرفتم' },
    { value: lhPositive, label: 'مثبت' },
    { value: lhNegative, label: 'منفی' },
    { value: 'روش تخمینی من', label: 'تخمک‌گذاری: روش خودم' },
  ],
};

export const pregnancyTest: TestGroup = {
  title: 'تست بارداری',
  tint: 'other',
  options: [
    { value: 'تست نگرفتم', label: 'تست نگرفتم' },
    { value: pregnancyPositive, label: 'مثبت' },
    { value: pregnancyNegative, label: 'منفی' },
    { value: pregnancyFaint, label: 'خط کم‌رنگ' },
  ],
};

export const testGroups = [ovulationTest, pregnancyTest];

export const isTestResult = (label: string): boolean =>
  testGroups.some(({ options }) => options.some(({ value }) => value === label));

/** Switches a result on in place of the group's others, or off again. */
export function pickTest(labels: string[], { options }: TestGroup, picked: string): string[] {
  const others = labels.filter((label) => !options.some(({ value }) => value === label));
  return labels.includes(picked) ? others : [...others, picked];
}
