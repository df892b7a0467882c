import type { ReviewQuestion } from 'domain/api/content';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Choice } from '@/core/Choice';
import { JournalButton } from '@/core/journal/JournalButton';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';
import { ReadingButton } from '../ReadingButton';
import { ReadingSection } from '../ReadingSection';

/** A question for herself at a path's end; her answer goes nowhere. */
export function PathCheck({ check }: { check: ReviewQuestion }) {
  const styles = useThemedStyles(sheet);
  const [chosen, setChosen] = useState<string>();
  const [checked, setChecked] = useState(false);
  const { question, options, answer, explanation } = check;

  function startAgain() {
    setChosen(undefined);
    setChecked(false);
  }

  return (
    <View style={styles.block}>
      <ReadingSection title="مرور آموخته‌ها" />
      <AppText weight="semibold" style={styles.text}>
        {question}
      </AppText>
      <View role="radiogroup" aria-label={question} style={styles.options}>
        {options.map((option) => (
          <Option
            key={option}
            label={option}
            chosen={option === chosen}
            disabled={checked}
            onChoose={() => setChosen(option)}
          />
        ))}
      </View>
      {!checked && (
        <ReadingButton
          label="بررسی پاسخ"
          disabled={chosen === undefined}
          onPress={() => setChecked(true)}
        />
      )}
      <View aria-live="polite">
        {checked && (
          <View style={[styles.result, chosen === answer ? styles.right : styles.wrong]}>
            <AppText weight="bold" style={styles.text}>
              {chosen === answer ? 'پاسخ درست است' : 'پاسخ را دوباره مرور کن'}
            </AppText>
            <AppText style={styles.text}>{explanation}</AppText>
            <JournalButton secondary label="پاسخ دوباره" onPress={startAgain} />
          </View>
        )}
      </View>
    </View>
  );
}

type OptionProps = { label: string; chosen: boolean; disabled: boolean; onChoose: () => void };

function Option({ label, chosen, disabled, onChoose }: OptionProps) {
  const styles = useThemedStyles(sheet);
  return (
    <Choice
      label={label}
      chosen={chosen}
      disabled={disabled}
      onPress={onChoose}
      style={styles.option}
      chosenStyle={styles.chosen}
    >
      <View style={[styles.mark, chosen && styles.chosenMark]} />
      <AppText style={[styles.text, styles.label]}>{label}</AppText>
    </Choice>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    block: { gap: spacing.md },
    text: { ...readingTypography.body, color: colors.home.ink },
    options: { gap: spacing.sm },
    option: {
      minHeight: 52,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.sm,
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.md,
      backgroundColor: colors.home.surface,
    },
    chosen: { borderColor: colors.home.ink },
    mark: {
      width: 18,
      height: 18,
      borderWidth: 1.5,
      borderColor: colors.home.control,
      borderRadius: radius.pill,
    },
    chosenMark: { borderWidth: 5, borderColor: colors.home.ink },
    label: { flex: 1 },
    result: { gap: spacing.sm, padding: spacing.lg, borderWidth: 1, borderRadius: radius.md },
    right: { borderColor: colors.home.sageSoft, backgroundColor: colors.home.sageSoft },
    wrong: { borderColor: colors.danger },
  });
