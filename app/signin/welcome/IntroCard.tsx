/*
 * Renders the words of one intro slide on a bordered card: a small label in a pill, the title, the
 * text and, where the slide has them, two short facts with icons. All content comes from the slide
 * and all colours from the palette's intro group. It holds no state; moving and scrolling are left
 * to whoever places it.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import type { IntroSlide } from './introSlides';

export function IntroCard({ slide }: { slide: IntroSlide }) {
  const styles = useThemedStyles(sheet);
  const { eyebrow, title, text, badges } = slide;
  // The order of badges matters: the first is always shown with the padlock, the second with the
  // chosen icon, and further ones would not appear. A slide without badges gets no row at all, so
  // no empty gap is left under the text.
  return (
    <View style={styles.card}>
      <View style={styles.eyebrow}>
        <AppText weight="medium" style={styles.eyebrowText}>
          {eyebrow}
        </AppText>
      </View>
      <AppText weight="bold" style={styles.title}>
        {title}
      </AppText>
      <AppText style={styles.text}>{text}</AppText>
      {badges && (
        <View style={styles.facts}>
          <Fact icon="padlock" text={badges[0]} />
          <Fact icon="chosen" text={badges[1]} />
        </View>
      )}
    </View>
  );
}

/**
 * Takes its colours from the theme itself, so the card passes only icon and words. The icon type
 * admits just the two names used above; another needs adding here first.
 */
function Fact({ icon, text }: { icon: 'padlock' | 'chosen'; text: string }) {
  const { intro } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.fact}>
      <Icon name={icon} variant="filled" size={13} color={intro.chipText} />
      <AppText style={styles.factText}>{text}</AppText>
    </View>
  );
}

/**
 * The minimum height keeps cards with little text from looking smaller than their neighbours,
 * while longer text can still stretch them. The facts wrap onto a second line when both do not fit
 * side by side. Icon and factText share chipText and should be changed together.
 */
const sheet = ({ intro }: Palette) =>
  StyleSheet.create({
    card: {
      minHeight: 176,
      alignItems: 'flex-end',
      gap: spacing.sm,
      padding: spacing.xl,
      borderRadius: 26,
      borderWidth: 1,
      borderColor: intro.glassBorder,
      backgroundColor: intro.glass,
    },
    eyebrow: {
      paddingHorizontal: spacing.md,
      paddingVertical: 2,
      borderRadius: radius.pill,
      borderWidth: 1,
      borderColor: intro.eyebrowBorder,
      backgroundColor: intro.eyebrowBg,
    },
    eyebrowText: { fontSize: 12.5, lineHeight: 22, color: intro.textPrimary },
    title: { fontSize: 22, lineHeight: 34, color: intro.textPrimary },
    text: { fontSize: 14.5, lineHeight: 26, color: intro.textMuted },
    facts: { flexDirection: 'row-reverse', flexWrap: 'wrap', gap: spacing.sm },
    fact: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.xs,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.xs,
      borderRadius: radius.pill,
      borderWidth: 1,
      borderColor: intro.chipBorder,
      backgroundColor: intro.chipBg,
    },
    factText: { fontSize: 12, lineHeight: 20, color: intro.chipText },
  });
