import { type SupportTopic, supportTopics } from 'domain/support';
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/core/design/tokens';
import { features } from '@/core/features';
import { Chip } from '@/core/widgets/inputs/Chip';

const offered = (Object.keys(supportTopics) as SupportTopic[]).filter(
  (topic) => (topic !== 'partner' && topic !== 'assistant') || features[topic],
);

type Props = { selected?: SupportTopic; onSelect: (topic: SupportTopic) => void };

export const TopicChips = ({ selected, onSelect }: Props) => (
  <View role="radiogroup" aria-label="موضوع چیست؟" style={styles.chips}>
    {offered.map((topic) => (
      <Chip
        key={topic}
        radio
        label={supportTopics[topic].title}
        chosen={topic === selected}
        onPress={() => onSelect(topic)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  chips: { flexDirection: 'row-reverse', flexWrap: 'wrap', gap: spacing.sm },
});
