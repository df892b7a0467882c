/*
 * Draws one line of a list of answers: the question above its answer, with the word for editing
 * beside them. It holds no state, so the parent decides the texts, when the row is disabled and
 * what a tap does.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Press } from '@/core/widgets/Press';

/**
 * The whole row is one press target, so disabled blocks editing wherever it is tapped.
 */
type Props = { question: string; answer: string; disabled: boolean; onEdit: () => void };

/** A question with what she answered, a tap away from being changed. */
export function AnswerRow({ question, answer, disabled, onEdit }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <Press disabled={disabled} onPress={onEdit} style={styles.row}>
      <View style={styles.texts}>
        <AppText style={styles.question}>{question}</AppText>
        <AppText weight="medium" style={styles.answer}>
          {answer}
        </AppText>
      </View>
      <AppText weight="semibold" style={styles.edit}>
        ویرایش
      </AppText>
    </Press>
  );
}

/**
 * The texts take the free width through flex 1, which leaves the edit word its own size. The row
 * has a least height rather than a fixed one, so a long answer can wrap and make it taller.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: {
      minHeight: 72,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.sm,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.home.line,
    },
    texts: { flex: 1 },
    question: { ...readingTypography.caption, color: colors.home.muted },
    answer: { ...readingTypography.body, color: colors.home.ink },
    edit: { ...readingTypography.caption, color: colors.home.ink },
  });
