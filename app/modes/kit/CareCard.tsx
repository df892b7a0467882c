/*
 * Stacks links in one card under a short text: one from the caller, a fixed one that opens today's
 * log at its medications, and the visit link where the assistant is switched on.
 */
import type { DateKey } from 'domain/dateKeys';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { features } from '@/core/features';
import { openLog } from '@/core/navigation/openLog';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import { CardLink } from './CardLink';

type Link = ComponentProps<typeof CardLink>;
/**
 * The visit has to be given even where the assistant is off; it is then not drawn.
 */
type Props = { text: string; first: Link; today: DateKey; visit: Link };

/** What to see to from one visit to the next; the assistant prepares the visit. */
export function CareCard({ text, first, today, visit }: Props) {
  const styles = useThemedStyles(sheet);
  // Exactly one of the lower two rows ends the stack. With the assistant on, the medications keep
  // their rule and the visit goes without; with it off, the medications come last. For the visit,
  // last stands after the spread and so wins over a value in it.
  return (
    <Card style={styles.card}>
      <AppText style={styles.text}>{text}</AppText>
      <CardLink {...first} />
      <CardLink
        label="داروها و مکمل‌ها"
        detail="ثبت در علائم امروز"
        last={!features.assistant}
        onPress={() => openLog(today, 'medications')}
      />
      {features.assistant && <CardLink {...visit} last />}
    </Card>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: { gap: 0, paddingBottom: spacing.xs },
    text: { ...homeTypography.caption, color: colors.home.muted },
  });
