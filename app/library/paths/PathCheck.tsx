/*
 * Asks one multiple-choice question and, once she checks her answer, shows whether it was right
 * along with the explanation. It moves between two states: choosing, where the answer may still
 * change, and checked, where the choices are locked until she starts again. Both live only in this
 * component, so they are lost when it unmounts.
 */
import type { ReviewQuestion } from 'domain/api/content';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { ReadingButton } from '@/core/widgets/buttons/ReadingButton';
import { AnswerChoices } from '@/core/widgets/inputs/AnswerChoices';
import { ReadingSection } from '@/core/widgets/ReadingSection';

/** A question for herself at a path's end; her answer goes nowhere. */
export function PathCheck({ check }: { check: ReviewQuestion }) {
  const styles = useThemedStyles(sheet);
  // Undefined until she picks an option, which keeps the check button disabled.
  const [chosen, setChosen] = useState<string>();
  // The live region around the result stays mounted and only its content depends on this, so a
  // screen reader can notice the result being added.
  const [checked, setChecked] = useState(false);
  // Options have no ids of their own: their text serves as the id, and `chosen` is compared with
  // `answer` as text. The answer must therefore match one option character for character, and no
  // two options may be the same.
  const { question, options, answer, explanation } = check;

  // Both values go back together; clearing only `checked` would unlock the choices with the old
  // answer still picked.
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
      <AnswerChoices
        question={question}
        options={options.map((option) => ({ id: option, text: option }))}
        chosen={chosen}
        disabled={checked}
        onChoose={setChosen}
      />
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

/**
 * `result` sets the border's width and the two outcomes its colour, so one of them has to
 * accompany it.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    block: { gap: spacing.md },
    text: { ...readingTypography.body, color: colors.home.ink },
    result: { gap: spacing.sm, padding: spacing.lg, borderWidth: 1, borderRadius: radius.md },
    right: { borderColor: colors.home.sageSoft, backgroundColor: colors.home.sageSoft },
    wrong: { borderColor: colors.danger },
  });
