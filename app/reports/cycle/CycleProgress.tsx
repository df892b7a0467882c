/*
 * Draws the running cycle as a bar with a knob for today and a sentence on the next period below
 * it. The outlook steers both: when the period is late, the label for today and the mark at the
 * end go away and the words tell the delay. The bar is one image to a screen reader, so wordsOf
 * writes a full spoken sentence beside the visible note.
 */
import type { Outlook } from 'domain/cycle/nextPeriod';
import { toUiDigits } from 'domain/digits';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { type Sentence, Words } from '../kit/Words';

type Props = {
  /**
   * Counts from 1 and may be greater than the length.
   */
  day: number;
  /** Estimated length of the cycle. */
  length: number;
  /** When the next period may come, as it is written. */
  next: string;
  /**
   * Decides the wording and which marks are drawn; the filled share comes from day and length
   * alone.
   */
  outlook: Outlook;
};

/** The cycle as a bar that fills from the right; the next period waits at its left end. */
export function CycleProgress({ day, length, next, outlook }: Props) {
  const { home } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  const late = outlook.kind === 'late';
  // Stops at the full bar: day 14 of 28 gives 0.5, day 29 gives 1. The length must not be 0.
  const progress = Math.min(1, day / length);
  // Keeps the label off the ends, where half of it would stick out. On day 1 of 28 the knob is at
  // about 0.04 but the label at 0.08.
  const labelAt = Math.min(0.92, Math.max(0.08, progress));
  const { spoken, note } = wordsOf({ day, length, next, outlook });
  return (
    <View>
      {!late && (
        <View style={styles.labelRow}>
          <AppText
            weight="bold"
            maxFontSizeMultiplier={1.2}
            style={[styles.today, { right: `${labelAt * 100}%` }]}
          >
            امروز
          </AppText>
        </View>
      )}
      <View accessible role="img" aria-label={toUiDigits(spoken)} style={styles.track}>
        <View style={[styles.fill, { width: `${progress * 100}%` }]} />
        {!late && <View style={styles.end} />}
        <View style={[styles.knob, { right: `${progress * 100}%` }]} />
      </View>
      <AppText style={[styles.note, !late && styles.underEnd]}>
        <Words of={note} strongColor={home.accent} />
      </AppText>
    </View>
  );
}

/**
 * The late case returns first and leaves out day, length and date, since the estimate has passed.
 * The spoken text holds what the bar shows by its shape; the note holds just what is not drawn.
 */
function wordsOf({ day, length, next, outlook }: Props): { spoken: string; note: Sentence } {
  if (outlook.kind === 'late') {
    const late = `${outlook.days} روز`;
    return {
      spoken: `پریود حدود ${late} دیرتر از تخمین است`,
      note: ['پریود حدود ', { strong: late }, ' دیرتر از تخمین است. وقتی شروع شد، ثبتش کن.'],
    };
  }
  // A date is named only while the period lies ahead; otherwise the text says that it may come any
  // of these days.
  const when = outlook.kind === 'ahead' ? `حدود ${next}` : 'همین روزها';
  return {
    spoken: `روز ${day} از حدود ${length} روز، پریود بعدی ${when}، تخمینی`,
    note: ['پریود بعدی ', { strong: when }, ' (تخمینی)'],
  };
}

/**
 * Half of this width is taken back as a negative right margin, which centres the label on its
 * point instead of ending it there.
 */
const LABEL = 60;
/**
 * The visible dot. The knob adds 8 for a border of 4 on both sides in the colour of the card,
 * which looks like a gap in the bar, and is centred like the label.
 */
const KNOB = 18;

const sheet = ({ home, reportHero }: Palette) =>
  StyleSheet.create({
    labelRow: { height: 22 },
    today: {
      ...homeTypography.tiny,
      position: 'absolute',
      width: LABEL,
      marginRight: -LABEL / 2,
      textAlign: 'center',
      color: reportHero.ink,
    },
    track: {
      height: 10,
      justifyContent: 'center',
      marginVertical: spacing.sm,
      borderRadius: radius.pill,
      backgroundColor: reportHero.track,
    },
    fill: {
      position: 'absolute',
      right: 0,
      height: 10,
      borderRadius: radius.pill,
      backgroundColor: reportHero.ink,
    },
    end: {
      position: 'absolute',
      left: 0,
      width: 14,
      height: 14,
      borderRadius: 7,
      backgroundColor: home.accent,
    },
    knob: {
      position: 'absolute',
      width: KNOB + 8,
      height: KNOB + 8,
      marginRight: -(KNOB + 8) / 2,
      borderWidth: 4,
      borderColor: reportHero.background,
      borderRadius: radius.pill,
      backgroundColor: reportHero.ink,
    },
    note: { ...homeTypography.caption, color: reportHero.muted },
    underEnd: { textAlign: 'left' },
  });
