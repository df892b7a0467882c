import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { font, readingTypography, spacing } from '@/core/tokens';
import { decimalText, decimalValue } from '../decimalEntry';
import { RoundIconButton } from './RoundIconButton';

type Props = {
  label: string;
  unit: string;
  /** Read once: another day needs another field, by its key. */
  initialValue: number | undefined;
  error?: string;
  onChange: (value: number | undefined) => void;
};

export function JournalNumberField({ label, unit, initialValue, error, onChange }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const [text, setText] = useState(() => String(initialValue ?? ''));
  const type = (typed: string) => {
    const next = decimalText(typed);
    if (next === undefined) return;
    setText(next);
    onChange(decimalValue(next));
  };
  return (
    <View>
      <View style={styles.row}>
        <TextInput
          aria-label={label}
          accessibilityHint={error}
          placeholder="ثبت نشده"
          placeholderTextColor={colors.home.muted}
          inputMode="decimal"
          value={text}
          onChangeText={type}
          style={styles.input}
        />
        <AppText style={styles.unit}>{unit}</AppText>
        <RoundIconButton icon="clear" label={`پاک‌کردن ${label}`} onPress={() => type('')} />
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
    input: {
      flex: 1,
      minWidth: 0,
      minHeight: 52,
      fontFamily: font.semibold,
      fontSize: readingTypography.hero.fontSize,
      textAlign: 'right',
      writingDirection: 'rtl',
      color: colors.home.ink,
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    unit: { ...readingTypography.body, color: colors.home.muted },
    error: { ...readingTypography.caption, color: colors.danger },
  });
