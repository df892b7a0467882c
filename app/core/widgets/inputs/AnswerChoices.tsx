/*
 * Lists the options of one question as a radio group and marks the one whose id equals `chosen`. A
 * press hands the option's id to `onChoose`; the mark moves once the caller passes that id back.
 * `Choice` is given no role here and so acts as a radio button.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '../AppText';
import { Choice } from './Choice';

/**
 * Ids must differ within one question: they are the list keys, and two equal ones would both be
 * marked. While `chosen` is `undefined`, no option is.
 */
type Props = {
  question: string;
  options: { id: string; text: string }[];
  chosen: string | undefined;
  onChoose: (id: string) => void;
  disabled?: boolean;
};

/** The answers to a question, one under the other. */
export function AnswerChoices({ question, options, chosen, onChoose, disabled }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View role="radiogroup" aria-label={question} style={styles.group}>
      {options.map(({ id, text }) => (
        <Choice
          key={id}
          label={text}
          chosen={id === chosen}
          disabled={disabled}
          onPress={() => onChoose(id)}
          style={styles.option}
          chosenStyle={styles.chosen}
        >
          <View style={[styles.mark, id === chosen && styles.chosenMark]} />
          <AppText style={styles.text}>{text}</AppText>
        </Choice>
      ))}
    </View>
  );
}

/**
 * The mark becomes a ring by a thicker border alone. Its box stays 18 wide, and the open middle
 * shrinks from 18 - 2 × 1.5 = 15 to 18 - 2 × 5 = 8, so the text beside it does not move.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    group: { gap: spacing.sm },
    option: {
      minHeight: 52,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.sm,
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.md,
      backgroundColor: home.surface,
    },
    chosen: { borderColor: home.ink },
    mark: {
      width: 18,
      height: 18,
      borderWidth: 1.5,
      borderColor: home.control,
      borderRadius: radius.pill,
    },
    chosenMark: { borderWidth: 5, borderColor: home.ink },
    text: { ...readingTypography.body, flex: 1, color: home.ink },
  });
