/*
 * Lists remembered items with a button to remove each, and shows nothing when there are none.
 * Removal goes up through onForget with the id; the row disappears once the parent passes a list
 * without it.
 */
import type { AssistantMemory } from 'domain/api/assistant';
import { ReadingIconButton } from '@/core/widgets/buttons/ReadingIconButton';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { SettingsNote } from '@/core/widgets/rows/SettingsNote';
import { ListRow } from '../kit/ListRow';

type Props = { memories: AssistantMemory[]; busy: boolean; onForget: (id: string) => void };

/** What the assistant was told to remember in earlier times; it can only be removed. */
export function Memories({ memories, busy, onForget }: Props) {
  // Without this an empty list would leave a heading, a note and an empty card on the page.
  // Further down, every row but the last asks for a divider: of three rows, those at index 0 and
  // 1.
  if (memories.length === 0) return null;
  return (
    <>
      <GroupLabel title="حافظه‌های قبلی" />
      <SettingsNote>این موارد در پاسخ‌ها استفاده نمی‌شوند. می‌توانی آن‌ها را حذف کنی.</SettingsNote>
      <SettingsCard>
        {memories.map(({ id, text }, index) => (
          <ListRow
            key={id}
            title={text}
            divided={index < memories.length - 1}
            trailing={
              <ReadingIconButton
                icon="clear"
                label={`حذف ${text}`}
                disabled={busy}
                onPress={() => onForget(id)}
              />
            }
          />
        ))}
      </SettingsCard>
    </>
  );
}
