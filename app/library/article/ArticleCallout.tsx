/*
 * Sets a remark apart from the article in a tinted box with a stripe down its right side. The tone
 * chooses the colours, and the caller draws the text.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import type { CalloutTone } from './articleText';

/**
 * Builds the three colour sets from the current palette and picks one. The `33` is an alpha of 51
 * out of 255, a fifth, and works only if `peach` is a six-digit hex colour.
 */
const toneColors = ({ home, danger, warning }: Palette, tone: CalloutTone) =>
  ({
    urgent: { background: home.accentSoft, stripe: danger, label: danger },
    warning: { background: `${home.peach}33`, stripe: warning, label: warning },
    note: { background: home.sageSoft, stripe: home.sage, label: home.sageInk },
  })[tone];

/**
 * `text` is only spoken, as part of the box's label; what is seen comes from `children`, so both
 * must say the same.
 */
type Props = { tone: CalloutTone; label: string; text: string; children: ReactNode };

/** A remark in a box; `children` is its text as it is drawn. */
export function ArticleCallout({ tone, label, text, children }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const shown = toneColors(colors, tone);
  return (
    <View
      role="note"
      aria-label={`${label}: ${text}`}
      style={[styles.box, { backgroundColor: shown.background, borderRightColor: shown.stripe }]}
    >
      <AppText weight="bold" style={[styles.label, { color: shown.label }]}>
        {label}
      </AppText>
      {children}
    </View>
  );
}

const sheet = () =>
  StyleSheet.create({
    box: {
      gap: spacing.xs,
      padding: spacing.md,
      borderRightWidth: 4,
      borderRadius: radius.md,
    },
    label: { fontSize: 13, lineHeight: 24 },
  });
