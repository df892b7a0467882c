/*
 * Draws a number field with its unit and a button that empties it. The field holds text of its
 * own, while the parent hears only of numbers, or of undefined when there is none. Typing and
 * clearing take the same path, so both update the text and report the value.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { font, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { TextField } from '@/core/widgets/inputs/TextField';
import { JournalIcon } from '@/core/widgets/journal/JournalIcon';
import { decimalText, decimalValue } from '../decimalEntry';

type Props = {
  label: string;
  unit: string;
  /** Read once: another day needs another field, by its key. */
  initialValue: number | undefined;
  error?: string;
  onChange: (value: number | undefined) => void;
};

export function JournalNumberField({ label, unit, initialValue, error, onChange }: Props) {
  const styles = useThemedStyles(sheet);
  // Only a missing value gives an empty field and its placeholder; 0 is shown as "0".
  const [text, setText] = useState(() => String(initialValue ?? ''));
  const type = (typed: string) => {
    const next = decimalText(typed);
    // A refused entry changes neither text nor value: "1.2" stays when a second point is typed.
    if (next === undefined) return;
    setText(next);
    // The text can say more than the number: "62." stays on screen so that a digit can follow,
    // while 62 is reported. "70,5" is shown as "70.5" and reported as 70.5.
    onChange(decimalValue(next));
  };
  return (
    <View>
      <View style={styles.row}>
        <TextField
          bare
          label={label}
          accessibilityHint={error}
          placeholder="ثبت نشده"
          inputMode="decimal"
          value={text}
          onChangeText={type}
          style={styles.input}
        />
        <AppText style={styles.unit}>{unit}</AppText>
        <JournalIcon round icon="clear" label={`پاک‌کردن ${label}`} onPress={() => type('')} />
      </View>
      {error ? (
        <AppText role="alert" style={styles.error}>
          {error}
        </AppText>
      ) : null}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    // Without a width of its own, it leaves the unit its line.
    input: { flexBasis: 0, fontFamily: font.semibold, fontSize: readingTypography.hero.fontSize },
    unit: { ...readingTypography.body, color: colors.home.muted },
    error: { ...readingTypography.caption, color: colors.danger },
  });
