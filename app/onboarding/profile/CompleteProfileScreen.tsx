import { Redirect, useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { fieldKey } from '@/core/answers/tasks';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { useArrived } from '@/core/navigation/useArrived';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { JournalIntro } from '@/core/widgets/journal/JournalIntro';
import { announce } from '@/platform/announce';
import { useHardwareBack } from '@/platform/hardwareBack';
import { DateField } from '../kit/DateField';
import { StepScroll } from '../kit/StepScroll';
import { useOnceWheelsRest } from '../kit/turningWheels';
import { WheelPicker } from '../kit/WheelPicker';
import { ChoiceField } from './ChoiceField';
import { useTaskWizard } from './useTaskWizard';

export function CompleteProfileScreen() {
  const { task } = useLocalSearchParams<{ task?: string }>();
  if (task === 'last-menstrual-period' || task === 'pregnancy-dating')
    return <Redirect href="/(app)/experience-switch?mode=pregnancy&dating=1" />;
  return <TaskWizard wanted={task} />;
}

function TaskWizard({ wanted }: { wanted: string | undefined }) {
  const text = useThemedStyles(sheet);
  const wizard = useTaskWizard(wanted);
  const { task, index, total, isLast, savable, busy } = wizard;
  const arrived = useArrived(task.id);
  const save = useOnceWheelsRest(wizard.save);
  useEffect(() => announce(task.title), [task.title]);
  useHardwareBack(wizard.back);
  return (
    <JournalFrame>
      <JournalHeader title="تکمیل پروفایل سلامت" onClose={wizard.back} />
      <StepScroll key={task.id}>
        <AppText style={text.counter}>{`${index + 1} از ${total}`}</AppText>
        <JournalIntro title={task.title} subtitle={task.text} />
        <TaskFields wizard={wizard} />
      </StepScroll>
      <View pointerEvents={arrived ? 'auto' : 'none'} style={styles.footer}>
        <JournalButton
          label={isLast ? 'ذخیره و پایان' : 'ذخیره و ادامه'}
          disabled={!savable}
          busy={busy}
          onPress={save}
        />
        <JournalButton label="فعلاً رد می‌کنم" secondary disabled={busy} onPress={wizard.skip} />
      </View>
    </JournalFrame>
  );
}

/** Wheels side by side first, then dates, then choices. */
function TaskFields({ wizard }: { wizard: ReturnType<typeof useTaskWizard> }) {
  const { task, answers, edit, mode } = wizard;
  const fields = task.fields.map((field, position) => {
    const key = fieldKey(task.id, position);
    return { field, key, value: answers[key] ?? [] };
  });
  return (
    <>
      <View style={styles.wheels}>
        {fields.map(({ field, key, value }) =>
          field.kind === 'wheel' ? (
            <View key={key} style={styles.wheel}>
              <WheelPicker
                min={field.wheel.min}
                max={field.wheel.max}
                value={Number(value[0] ?? field.wheel.initial)}
                label={field.caption ?? task.title}
                caption={field.caption}
                onChange={(number) => edit(key, [String(number)])}
              />
            </View>
          ) : null,
        )}
      </View>
      {fields.map(({ field, key, value }) =>
        field.kind === 'date' ? (
          <DateField key={key} value={value[0]} onSelect={(day) => edit(key, [day])} />
        ) : null,
      )}
      {fields.map(({ field, key, value }) =>
        field.kind === 'choices' ? (
          <ChoiceField
            key={key}
            taskId={task.id}
            field={field}
            mode={mode}
            value={value}
            onChange={(texts) => edit(key, texts)}
          />
        ) : null,
      )}
    </>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row-reverse', paddingHorizontal: spacing.lg, gap: spacing.lg },
  wheel: { flex: 1 },
  footer: { paddingHorizontal: spacing.xl, paddingVertical: spacing.lg, gap: spacing.sm },
});

const sheet = (colors: Palette) =>
  StyleSheet.create({
    counter: {
      ...readingTypography.caption,
      marginTop: spacing.md,
      marginHorizontal: spacing.xl,
      color: colors.home.muted,
    },
  });
