/*
 * Shows the used length before the allowed one, wrapped in left-to-right isolate marks. Without
 * these, the surrounding right-to-left text could turn the two numbers round the slash.
 */
import { toUiCount } from 'domain/digits';
import { StyleSheet } from 'react-native';
import { AppText } from './AppText';
import type { Palette } from './palettes';
import { useThemedStyles } from './theme';
import { readingTypography } from './tokens';

/** How many characters of a text's room are used up. */
export function LengthCounter({ length, max }: { length: number; max: number }) {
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
