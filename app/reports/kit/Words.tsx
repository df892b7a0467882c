import { toUiDigits } from 'domain/digits';
import { Text } from 'react-native';
import { font } from '@/core/design/tokens';

/** A sentence; what it is about stands out. */
export type Sentence = string | (string | { strong: string })[];

/** The words of a sentence, for the inside of a text. */
export function Words({ of, strongColor }: { of: Sentence; strongColor?: string }) {
  if (typeof of === 'string') return toUiDigits(of);
  const strong = { fontFamily: font.bold, ...(strongColor ? { color: strongColor } : {}) };
  return of.map((piece) =>
    typeof piece === 'string' ? (
      toUiDigits(piece)
    ) : (
      <Text key={piece.strong} style={strong}>
        {toUiDigits(piece.strong)}
      </Text>
    ),
  );
}
