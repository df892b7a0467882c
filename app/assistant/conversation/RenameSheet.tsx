/*
 * Lets her edit the title of a conversation and hands the typed text to the caller, which stores
 * it. The draft lives here until then, while the busy state and the error come from outside.
 */
import { assistantLimits } from 'domain/assistant';
import { toEnglishDigits } from 'domain/digits';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { TextField } from '@/core/widgets/inputs/TextField';
import { Sheet } from '@/core/widgets/sheets/Sheet';
import { Failure } from '../kit/Failure';

/**
 * Common to the sheets for renaming, follow-up and deletion, so that ThreadMenu can fill these
 * once for the three. An undefined error means that there is nothing to report.
 */
export type ChangeSheetProps = {
  busy: boolean;
  error: string | undefined;
  onClose: () => void;
};

type Props = ChangeSheetProps & { title: string; onRename: (title: string) => void };

export function RenameSheet({ title, busy, error, onRename, onClose }: Props) {
  const styles = useThemedStyles(sheet);
  // Takes the title as a starting value only; later changes of the prop do not overwrite what she
  // has typed, and a failed save leaves it in place.
  const [text, setText] = useState(title);
  // Typed text passes through toEnglishDigits before it is kept, so the field shows what will be
  // sent. A title of spaces alone keeps the button off, but the text is handed on untrimmed.
  return (
    <Sheet title="نام گفت‌وگو" onClose={onClose}>
      <View style={styles.content}>
        <TextField
          bare
          label="نام گفت‌وگو"
          autoFocus
          maxLength={assistantLimits.title}
          editable={!busy}
          value={text}
          onChangeText={(typed) => setText(toEnglishDigits(typed))}
          style={styles.input}
        />
        {error && <Failure text={error} />}
        <JournalButton
          label="ذخیره نام"
          busy={busy}
          disabled={text.trim() === ''}
          onPress={() => onRename(text)}
        />
      </View>
    </Sheet>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    content: { gap: spacing.lg },
    input: {
      minHeight: 52,
      borderBottomWidth: 1,
      borderBottomColor: home.control,
    },
  });
