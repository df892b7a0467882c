import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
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
        <Pressable
          key={id}
          role="radio"
          aria-label={text}
          aria-checked={id === chosen}
          onPress={() => onChoose(id)}
          style={[styles.option, id === chosen && styles.chosen]}
        >
          <AppText style={styles.text}>{text}</AppText>
        </Pressable>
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
