import { StyleSheet, TextInput } from 'react-native';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { font, readingTypography } from '@/core/tokens';
import { CardHead } from '../kit/CardHead';
import { LoggerCard } from '../kit/LoggerCard';
import { RoundIconButton } from '../kit/RoundIconButton';

type Props = { note: string; onChange: (note: string) => void };

export function NoteCard({ note, onChange }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <LoggerCard>
      <CardHead icon="note" title="یادداشت">
        <RoundIconButton icon="clear" label="پاک‌کردن یادداشت" onPress={() => onChange('')} />
      </CardHead>
      <TextInput
        aria-label="یادداشت روز"
        placeholder="یادداشت، علائم بیشتر یا حس امروزت را بنویس"
        placeholderTextColor={colors.home.muted}
        multiline
        value={note}
        onChangeText={onChange}
        style={styles.input}
      />
    </LoggerCard>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    input: {
      ...readingTypography.body,
      minHeight: 120,
      fontFamily: font.regular,
      textAlign: 'right',
      textAlignVertical: 'top',
      writingDirection: 'rtl',
      color: colors.home.ink,
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
  });
