import type { DateKey } from 'domain/dateKeys';
import { bleedingOn, type KnownBleeding, urgentAdviceOn } from 'domain/life/meanings';
import { StyleSheet } from 'react-native';
import { AdviceBox } from '@/core/AdviceBox';
import { AppText } from '@/core/AppText';
import { Icon } from '@/core/icons';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { homeTypography, spacing } from '@/core/tokens';
import { openReading } from '@/library/ReadingRow';

type Props = { day: DateKey; snapshot: KnownBleeding };

/** What to do about bleeding on a day, at her stage of life; nothing where it is a mere period. */
export function BleedingAdvice({ day, snapshot }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { note, article } = bleedingOn(day, snapshot);
  const advice = urgentAdviceOn(day, snapshot);
  if (!note && !advice) return null;
  return (
    <AdviceBox note={note} advice={advice}>
      {advice && article && (
        <Press role="link" onPress={() => openReading(article)} style={styles.link}>
          <AppText weight="medium" style={styles.label}>
            {article.title}
          </AppText>
          <Icon name="forward" size={14} color={colors.home.ink} />
        </Press>
      )}
    </AdviceBox>
  );
}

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
