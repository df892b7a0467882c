/*
 * Shows a list of texts in a Sheet as a radio group and hands back the pressed one. The state is
 * the caller's: a press reports the option and then asks to be closed, and the chosen mark follows
 * the value prop, not anything kept here. Once the option to open at has been laid out, the list
 * jumps to it.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Choice } from '@/core/widgets/inputs/Choice';
import { Sheet } from '@/core/widgets/sheets/Sheet';

type Props = {
  title: string;
  /** What is shown is also what is compared and handed back. */
  options: string[];
  /**
   * Undefined marks nothing, and without opensAt the list then stays at its top.
   */
  value: string | undefined;
  /** Where a long list opens; without it, at what is chosen. */
  opensAt?: string;
  onPick: (option: string) => void;
  onClose: () => void;
};

/** Picks one text out of several; open for as long as it is drawn. */
export function OptionSheet({ title, options, value, opensAt = value, onPick, onClose }: Props) {
  const styles = useThemedStyles(sheet);
  const list = useRef<ScrollView>(null);
  return (
    <Sheet title={title} onClose={onClose}>
      <ScrollView
        ref={list}
        role="radiogroup"
        aria-label={title}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        style={styles.list}
      >
        {options.map((option) => {
          const chosen = option === value;
          return (
            <Choice
              key={option}
              label={option}
              chosen={chosen}
              onLayout={({ nativeEvent: { layout } }) => {
                // With a little of what stands before it.
                if (option === opensAt)
                  list.current?.scrollTo({ y: layout.y - LEAD, animated: false });
              }}
              onPress={() => {
                // The choice is reported before the sheet closes; pressing the option already
                // chosen does both as well.
                onPick(option);
                onClose();
              }}
              style={styles.option}
            >
              <View style={[styles.circle, chosen && styles.chosen]} />
              <AppText style={styles.label}>{option}</AppText>
            </Choice>
          );
        })}
      </ScrollView>
    </Sheet>
  );
}

/**
 * For an option laid out at 560 the list is sent to 560 − 126 = 434, which leaves room above it
 * for two and a quarter rows of the least height, 56.
 */
const LEAD = 126;

/**
 * The chosen circle stays 24 wide while its border grows from 1.5 to 7, so a hole of 24 − 2 × 7 =
 * 10 is left and the text beside it does not move.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    list: { maxHeight: 360 },
    option: {
      minHeight: 56,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.md,
    },
    circle: {
      width: 24,
      height: 24,
      borderWidth: 1.5,
      borderColor: colors.ring,
      borderRadius: radius.pill,
    },
    chosen: { borderWidth: 7, borderColor: colors.home.ink },
    label: { ...readingTypography.body, flex: 1, color: colors.home.ink },
  });
