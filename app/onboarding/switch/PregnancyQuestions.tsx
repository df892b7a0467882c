import { StyleSheet, View } from 'react-native';
import type { ToldEnding } from '@/core/account/ending';
import { spacing } from '@/core/design/tokens';
import { OptionRow } from '../kit/OptionRow';
import { StepTitle } from '../kit/StepTitle';
import { EndingDay } from './EndingDay';

const reasons = [
  { reason: 'birth', label: 'نوزادم به دنیا آمده' },
  { reason: 'ended', label: 'بارداری‌ام پایان یافته' },
  { reason: 'correction', label: 'بارداری را اشتباهی ثبت کرده‌ام' },
] as const;

type EndProps = {
  ending: ToldEnding | undefined;
  onChange: (ending: ToldEnding) => void;
};

/** How the pregnancy that she followed came to its end. */
export function PregnancyEnd({ ending, onChange }: EndProps) {
  return (
    <>
      <StepTitle
        title="وضعیت بارداری‌ات تغییر کرده؟"
        subtitle="با انتخاب وضعیت، پیگیری بارداری متوقف می‌شود. علائم و یادداشت‌هایت حفظ می‌شوند."
      />
      <View style={styles.options}>
        {reasons.map(({ reason, label }) => (
          <OptionRow
            key={reason}
            label={label}
            selected={ending?.reason === reason}
            onPress={() => onChange({ ...ending, reason })}
          />
        ))}
      </View>
      {ending && ending.reason !== 'correction' && (
        <EndingDay
          reason={ending.reason}
          date={ending.date}
          onSelect={(date) => onChange({ ...ending, date })}
        />
      )}
    </>
  );
}

export type PregnancyChoice = 'resume' | 'new';

type ResumeProps = {
  summary: string;
  choice: PregnancyChoice | undefined;
  onChange: (choice: PregnancyChoice) => void;
};

/** Whether she goes on with the pregnancy that she had followed before. */
export function PregnancyResume({ summary, choice, onChange }: ResumeProps) {
  return (
    <>
      <StepTitle
        title="کدام بارداری را پیگیری می‌کنی؟"
        subtitle={`اطلاعات بارداری قبلی: ${summary}`}
      />
      <View style={styles.options}>
        <OptionRow
          label="ادامهٔ همان بارداری"
          selected={choice === 'resume'}
          onPress={() => onChange('resume')}
        />
        <OptionRow
          label="ثبت بارداری جدید"
          selected={choice === 'new'}
          onPress={() => onChange('new')}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  options: { paddingHorizontal: spacing.xl, paddingVertical: spacing.lg, gap: spacing.sm },
});
