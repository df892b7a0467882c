/*
 * Fills an empty conversation with a heading, a short explanation and the topic's prompts as
 * chips. A tapped prompt is sent at once as her message, without passing through the composer.
 */
import { View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { AppText } from '@/core/widgets/AppText';
import { Chip } from '@/core/widgets/inputs/Chip';
import { assistantStyles } from '../kit/assistantStyles';
import type { ShownConversation } from './useConversation';

/** Stands where nothing has been said yet, with things to say. */
export function Greeting({ conversation }: { conversation: ShownConversation }) {
  const assistant = useThemedStyles(assistantStyles);
  const { topic, temporary, busy, send } = conversation;
  // The general topic gets an open invitation in place of its own title and description; its
  // prompts are still used.
  const isGeneral = topic.id === 'general';
  // Each prompt is also its chip's key, so the prompts of one topic must differ from each other.
  return (
    <>
      <View>
        <AppText role="heading" weight="bold" style={assistant.hero}>
          {isGeneral ? 'از سؤال تو شروع می‌کنیم.' : topic.title}
        </AppText>
        <AppText style={assistant.muted}>
          {isGeneral ? 'هر چیزی که می‌خواهی درباره‌اش صحبت کنی بنویس.' : topic.description}
        </AppText>
        {temporary && (
          <AppText style={assistant.muted}>
            این گفت‌وگو ذخیره نمی‌شود و از حافظه دستیار استفاده نمی‌کند.
          </AppText>
        )}
      </View>
      <View style={assistant.chips}>
        {topic.prompts.map((prompt) => (
          <Chip key={prompt} label={prompt} disabled={busy} onPress={() => send(prompt)} />
        ))}
      </View>
    </>
  );
}
