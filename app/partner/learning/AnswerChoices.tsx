import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Choice } from '@/core/Choice';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';

type Props = {
  question: string;
  options: { id: string; text: string }[];
  chosen?: string;
  onChoose: (id: string) => void;
};

export function AnswerChoices({ question, options, chosen, onChoose }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View role="radiogroup" aria-label={question} style={styles.group}>
      {options.map(({ id, text }) => (
        <Choice
          key={id}
          label={text}
          chosen={id === chosen}
          onPress={() => onChoose(id)}
          style={styles.option}
          chosenStyle={styles.chosen}
        >
          <AppText style={styles.text}>{text}</AppText>
        </Choice>
      ))}
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    group: { gap: spacing.md },
    option: {
      minHeight: 48,
      justifyContent: 'center',
      padding: spacing.md,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.md,
    },
    chosen: { backgroundColor: home.sageSoft },
    text: { ...readingTypography.body, color: home.ink },
  });
