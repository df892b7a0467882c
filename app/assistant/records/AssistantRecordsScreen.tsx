/*
 * Switches between the review of her records and the note made from it. The review state lives
 * here, above both views, so closing the note brings back the same result.
 */
import { useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback, useState } from 'react';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { RecordsNote } from './RecordsNote';
import { RecordsView } from './RecordsView';
import { useRecordsReview } from './useRecordsReview';

/** What her own records say, and a note made of them for her visit. */
export function AssistantRecordsScreen() {
  const { range } = useLocalSearchParams<{ range?: string }>();
  const records = useRecordsReview(range);
  const [note, setNote] = useState<string>();
  const closeNote = useCallback(() => setNote(undefined), []);
  // The effect returns `closeNote` as its cleanup, so leaving the screen discards the note and its
  // edits.
  useFocusEffect(useCallback(() => closeNote, [closeNote]));
  return (
    <JournalFrame>
      {note === undefined ? (
        <RecordsView records={records} onNote={setNote} />
      ) : (
        <RecordsNote prepared={note} onClose={closeNote} />
      )}
    </JournalFrame>
  );
}
