/*
 * Looks up what bleeding on a day means in the snapshot and shows the note and any urgent advice
 * in one box, or renders nothing when there is neither. The lookup gives a note and an article;
 * the article is offered only beside urgent advice. Callers can put their own note in place of the
 * looked-up one and add links as children, which sit inside the box and so appear only when it
 * does.
 */
import type { DateKey } from 'domain/dateKeys';
import { bleedingOn, type KnownBleeding, urgentAdviceOn } from 'domain/life/recordedBleeding';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { openReading } from '@/core/navigation/openReading';
import { AdviceBox } from '@/core/widgets/AdviceBox';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

type Props = {
  day: DateKey;
  snapshot: KnownBleeding;
  /** In place of what there is to know about the bleeding. */
  note?: string | undefined;
  shrinks?: boolean;
  children?: ReactNode;
};

/** What to do about bleeding on a day, at her stage of life; nothing where it is a mere period. */
export function BleedingAdvice({ day, snapshot, note, shrinks = false, children }: Props) {
  const { note: ownNote, article } = bleedingOn(day, snapshot);
  const advice = urgentAdviceOn(day, snapshot);
  // Children alone don't open the box, and neither does an article: a caller that passes just a
  // link gets nothing on a day without note or advice.
  if (!note && !ownNote && !advice) return null;
  return (
    <AdviceBox note={note ?? ownNote} advice={advice} shrinks={shrinks}>
      {advice && article && (
        <AdviceLink role="link" label={article.title} onPress={() => openReading(article)} />
      )}
      {children}
    </AdviceBox>
  );
}

type LinkProps = { role?: 'link'; label: string; onPress: () => void };

/** Leads on from an advice. */
export function AdviceLink({ label, ...press }: LinkProps) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <Press {...press} style={styles.link}>
      <AppText weight="medium" style={styles.label}>
        {label}
      </AppText>
      <Icon name="forward" size={14} color={colors.home.ink} />
    </Press>
  );
}

/**
 * The label may shrink, so a long article title wraps instead of pushing the icon out of the row.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    link: {
      minHeight: 44,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.xs,
      // Its own height keeps it apart.
      marginVertical: -spacing.xs,
    },
    label: {
      ...homeTypography.caption,
      flexShrink: 1,
      textDecorationLine: 'underline',
      color: colors.home.ink,
    },
  });
