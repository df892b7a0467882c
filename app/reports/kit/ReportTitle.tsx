/*
 * Sets a bold heading, with an optional detail line under it, beside whatever node the caller
 * hands over as `trailing`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';

/**
 * `trailing` may also be `false`, which draws nothing, so a caller can write its condition in
 * place.
 */
type Props = { title: string; detail?: string; trailing?: ReactNode };

/** The head of a card. */
export function ReportTitle({ title, detail, trailing }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <AppText weight="bold" role="heading" style={styles.title}>
          {title}
        </AppText>
        {detail && <AppText style={styles.detail}>{detail}</AppText>}
      </View>
      {trailing}
    </View>
  );
}

/**
 * `texts` takes the width that `trailing` leaves, so a long title wraps instead of pushing it out.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    row: { flexDirection: 'row-reverse', alignItems: 'flex-start', gap: spacing.sm },
    texts: { flex: 1 },
    title: { ...homeTypography.heading, color: home.ink },
    detail: { ...homeTypography.caption, color: home.muted },
  });
