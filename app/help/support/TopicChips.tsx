import { type SupportTopic, supportTopics } from 'domain/support';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';
import { features } from '@/shell/features';

const offered = (Object.keys(supportTopics) as SupportTopic[]).filter(
  (topic) => (topic !== 'partner' && topic !== 'assistant') || features[topic],
);

type Props = { selected?: SupportTopic; onSelect: (topic: SupportTopic) => void };

export function TopicChips({ selected, onSelect }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View role="radiogroup" aria-label="موضوع چیست؟" style={styles.chips}>
      {offered.map((topic) => {
        const chosen = topic === selected;
        return (
          <Pressable
            key={topic}
            role="radio"
            aria-label={supportTopics[topic].title}
            aria-checked={chosen}
            onPress={() => onSelect(topic)}
            style={({ pressed }) => [
              styles.chip,
              chosen && styles.chosen,
              pressed && styles.pressed,
            ]}
          >
            <AppText
              weight={chosen ? 'semibold' : 'regular'}
              style={[styles.label, chosen && styles.chosenLabel]}
            >
              {supportTopics[topic].title}
            </AppText>
          </Pressable>
        );
      })}
    </View>
  );
}

const sheet = ({ home, reading }: Palette) =>
  StyleSheet.create({
    chips: { flexDirection: 'row-reverse', flexWrap: 'wrap', gap: spacing.sm },
    chip: {
      minHeight: 44,
      justifyContent: 'center',
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.pill,
      backgroundColor: home.surface,
    },
    chosen: { borderColor: reading.selected, backgroundColor: reading.selected },
    pressed: { opacity: 0.7 },
    label: { ...readingTypography.caption, color: home.ink },
    chosenLabel: { color: reading.onSelected },
  });
