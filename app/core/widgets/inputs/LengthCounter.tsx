/*
 * Shows a used and a greatest length as one small line of text. It limits nothing itself: a
 * `length` above `max` is shown as it is.
 */
import { toUiCount } from 'domain/digits';
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography } from '@/core/design/tokens';
import { AppText } from '../AppText';

/** How many characters of a text's room are used up. */
export function LengthCounter({ length, max }: { length: number; max: number }) {
  // The two invisible characters isolate the line as left-to-right, so the used count stays before
  // the slash amid right-to-left text.
  const styles = useThemedStyles(sheet);
  return (
    <AppText style={styles.counter}>
      {`\u2066${toUiCount(length)} / ${toUiCount(max)}\u2069`}
    </AppText>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    counter: { ...readingTypography.meta, textAlign: 'left', color: home.muted },
  });
