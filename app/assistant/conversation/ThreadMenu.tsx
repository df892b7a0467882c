/*
 * Shows the menu of a conversation and swaps it for the sheet on renaming, follow-up or deletion
 * when one is chosen. Changes go through the conversation's run: success closes the menu, failure
 * leaves the present sheet open with the error. A temporary conversation, or one without a thread
 * yet, offers just the privacy and memory settings.
 */
import type { AssistantThread } from 'domain/api/assistant';
import { router } from 'expo-router';
import { useState } from 'react';
import { Sheet } from '@/core/widgets/sheets/Sheet';
import { assistantDay } from '../kit/days';
import { Failure } from '../kit/Failure';
import { SheetRow } from '../kit/SheetRow';
import { DeleteSheet } from './DeleteSheet';
import { FollowUpSheet } from './FollowUpSheet';
import { RenameSheet } from './RenameSheet';
import type { ShownConversation } from './useConversation';

type Props = {
  conversation: ShownConversation;
  /** Opens the note that the conversation keeps. */
  onNote: () => void;
  onClose: () => void;
};

/**
 * Partial, so a change names the fields it touches: pinning sends pinned and leaves title, archive
 * and follow-up out.
 */
type ThreadChange = Partial<Pick<AssistantThread, 'title' | 'pinned' | 'archived' | 'followUpAt'>>;

/** What can be done with the whole conversation, one sheet at a time. */
export function ThreadMenu({ conversation, onNote, onClose }: Props) {
  const [page, setPage] = useState<'menu' | 'rename' | 'followUp' | 'delete'>('menu');
  const [failed, setFailed] = useState(false);
  const { temporary, busy, run } = conversation;
  // A temporary conversation is treated as having no thread even if there is one, which keeps the
  // changes below out of its reach.
  const thread = temporary ? undefined : conversation.thread;
  // The conversation's error may stem from something else, such as a message that failed. It is
  // shown here only after a change made in this menu has failed.
  const error = failed ? conversation.error : undefined;

  // Closes the menu first, so that it does not lie over the note or the settings page that opens
  // next.
  const leave = (next: () => void) => () => {
    onClose();
    next();
  };
  const settings = (
    <SheetRow
      icon="shield"
      label="حریم خصوصی و حافظه"
      onPress={leave(() => router.push('/(app)/assistant-settings'))}
    />
  );
  // The hooks stand above this early return, as React needs the same hooks in the same order at
  // each render, also when a thread appears later.
  if (!thread)
    return (
      <Sheet title={temporary ? 'گفت‌وگوی موقت' : 'این گفت‌وگو'} onClose={onClose}>
        {settings}
      </Sheet>
    );

  // The revision goes along with a change and names the state of the thread that she was looking
  // at. Deletion is sent without it.
  const { id: threadId, revision: expectedRevision, pinned, archived, followUpAt } = thread;
  const change = async (changes: ThreadChange) => {
    // Clears the earlier failure, so its message does not stand there during the new attempt.
    setFailed(false);
    if (await run({ kind: 'thread', threadId, expectedRevision, ...changes })) onClose();
    else setFailed(true);
  };
  const remove = async () => {
    setFailed(false);
    // Leaves before closing, so a failed deletion keeps both the sheet and the conversation on the
    // screen.
    if (!(await run({ kind: 'delete_thread', threadId }))) return setFailed(true);
    onClose();
    // The conversation is gone, so she is taken back to the messages tab instead of staying on its
    // screen.
    router.dismissTo('/(app)/(tabs)/messages');
  };

  const shared = { busy, error, onClose };
  if (page === 'rename')
    return <RenameSheet {...shared} title={thread.title} onRename={(title) => change({ title })} />;
  if (page === 'followUp')
    return (
      <FollowUpSheet
        {...shared}
        followUpAt={followUpAt}
        onChoose={(followUpAt) => change({ followUpAt })}
      />
    );
  if (page === 'delete') return <DeleteSheet {...shared} onDelete={remove} />;
  return (
    <Sheet title="این گفت‌وگو" onClose={onClose}>
      <SheetRow icon="edit" label="تغییر نام" onPress={() => setPage('rename')} />
      <SheetRow
        icon="history"
        label={followUpAt ? `پیگیری ${assistantDay(followUpAt)}` : 'پیگیری'}
        onPress={() => setPage('followUp')}
      />
      <SheetRow
        icon="pin"
        label={pinned ? 'برداشتن سنجاق' : 'سنجاق‌کردن'}
        disabled={busy}
        onPress={() => change({ pinned: !pinned })}
      />
      <SheetRow
        icon="archive"
        label={archived ? 'خروج از بایگانی' : 'بایگانی گفت‌وگو'}
        disabled={busy}
        onPress={() => change({ archived: !archived })}
      />
      {thread.document && <SheetRow icon="note" label="یادداشت ذخیره‌شده" onPress={leave(onNote)} />}
      {settings}
      <SheetRow danger icon="clear" label="حذف گفت‌وگو" onPress={() => setPage('delete')} />
      {error && <Failure text={error} />}
    </Sheet>
  );
}
