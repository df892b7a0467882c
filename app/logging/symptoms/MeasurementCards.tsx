import type { DailyEntry } from 'domain/api/daily';
import { toUiDigits } from 'domain/digits';
import { type Href, router } from 'expo-router';
import type { ComponentType } from 'react';
import { type LayoutChangeEvent, StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalIcon } from '@/core/widgets/journal/JournalIcon';
import { type MetricKind, metricError, type NumericMetric } from '@/diary/metrics';
import { CardHead } from '../kit/CardHead';
import { CardLinkRow } from '../kit/CardLinkRow';
import { JournalNumberField } from '../kit/JournalNumberField';
import { LoggerCard } from '../kit/LoggerCard';

type Props = {
  entry: DailyEntry;
  onChange: (change: (entry: DailyEntry) => Partial<DailyEntry>) => void;
  onLayout: (event: LayoutChangeEvent) => void;
};

const reportOf = (metric: MetricKind): Href => ({
  pathname: '/(app)/metric-detail',
  params: { metric, from: 'symptoms' },
});

function WaterCard({ entry, onChange, onLayout }: Props) {
  const styles = useThemedStyles(sheet);
  const add = (glasses: number) => () =>
    onChange(({ waterGlasses }) => ({ waterGlasses: Math.max(0, waterGlasses + glasses) }));
  return (
    <LoggerCard onLayout={onLayout}>
      <CardHead icon="period" title="آب">
        <JournalIcon round icon="remove" label="کاهش آب" onPress={add(-1)} />
        <JournalIcon round icon="add" label="افزایش آب" onPress={add(1)} />
      </CardHead>
      <AppText aria-live="polite" style={styles.text}>
        {`${toUiDigits(entry.waterGlasses)} لیوان ثبت‌شده`}
      </AppText>
      <CardLinkRow label="یادآورها و تنظیمات" onPress={() => router.push('/(app)/reminders')} />
    </LoggerCard>
  );
}

function WeightCard({ entry, onChange, onLayout }: Props) {
  return (
    <LoggerCard onLayout={onLayout}>
      <CardHead icon="weight" title="وزن" />
      <JournalNumberField
        label="وزن"
        unit="کیلوگرم"
        initialValue={entry.weightKg}
        error={metricError('weight', entry.weightKg)}
        onChange={(weightKg) => onChange(() => ({ weightKg }))}
      />
      <CardLinkRow label="مشاهده گزارش وزن" onPress={() => router.push(reportOf('weight'))} />
    </LoggerCard>
  );
}

function TemperatureCard({ entry, onChange, onLayout }: Props) {
  return (
    <LoggerCard onLayout={onLayout}>
      <CardHead icon="hotFlash" title="دمای پایه بدن" />
      <JournalNumberField
        label="دمای پایه بدن"
        unit="درجهٔ سانتی‌گراد"
        initialValue={entry.basalTemperatureC}
        error={metricError('temperature', entry.basalTemperatureC)}
        onChange={(basalTemperatureC) => onChange(() => ({ basalTemperatureC }))}
      />
      <CardLinkRow label="مشاهده گزارش دما" onPress={() => router.push(reportOf('temperature'))} />
    </LoggerCard>
  );
}

/** One for every number of a day, in the order in which they lie on the screen. */
export const measurementCards: Record<NumericMetric, ComponentType<Props>> = {
  water: WaterCard,
  weight: WeightCard,
  temperature: TemperatureCard,
};

const sheet = ({ home }: Palette) =>
  StyleSheet.create({ text: { ...readingTypography.body, color: home.ink } });
