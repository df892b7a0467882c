import { longestNote } from 'domain/daily';
import { StyleSheet } from 'react-native';
import { TextField } from '@/core/widgets/inputs/TextField';
import { JournalIcon } from '@/core/widgets/journal/JournalIcon';
import { CardHead } from '../kit/CardHead';
import { LoggerCard } from '../kit/LoggerCard';

export const noteTitle = 'یادداشت';

type Props = { note: string; onChange: (note: string) => void };

export function NoteCard({ note, onChange }: Props) {
  return (
    <LoggerCard>
      <CardHead icon="note" title={noteTitle}>
        <JournalIcon round icon="clear" label="پاک‌کردن یادداشت" onPress={() => onChange('')} />
      </CardHead>
      <TextField
        bare
        label="یادداشت روز"
        placeholder="یادداشت، علائم بیشتر یا حس امروزت را بنویس"
        multiline
        // A longer one from earlier stays whole.
        maxLength={Math.max(longestNote, note.length)}
        value={note}
        onChangeText={onChange}
        style={styles.input}
      />
    </LoggerCard>
  );
}

const styles = StyleSheet.create({ input: { minHeight: 120 } });
