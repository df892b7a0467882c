import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { PrimaryPill } from '../kit/PrimaryPill';
import { QuietLink } from './QuietLink';
import { ReminderStage } from './ReminderStage';
import { RevealFrame } from './RevealFrame';

type Props = {
  /** What the date is. */
  title: string;
  date?: string;
  description: string;
  notice: string;
  header: ReactElement;
  busy: boolean;
  onEnable: () => void;
  onSkip: () => void;
};

/** Offers one reminder, with what it would look like. */
export function ReminderReveal(props: Props) {
  const { title, date, description, notice, header, busy, onEnable, onSkip } = props;
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <RevealFrame
      header={header}
      captions={['یادآوری‌های تو', date ? 'تخمینی' : 'بدون تاریخ']}
      actions={
        <PrimaryPill title="یادآوری می‌خواهم" busy={busy} onPress={onEnable}>
          <QuietLink title="فعلاً نه" disabled={busy} onPress={onSkip} />
        </PrimaryPill>
      }
    >
      <ReminderStage title={title} date={date} />
      <AppText weight="bold" role="heading" style={styles.heading}>
        {date ? `${title}، ` : title}
        {date && (
          <AppText weight="bold" style={[styles.heading, styles.date]}>
            {date}
          </AppText>
        )}
      </AppText>
      <AppText style={styles.description}>{description}</AppText>
      <View style={styles.notice}>
        <Icon name="info" size={20} color={colors.home.muted} />
        <AppText style={styles.noticeText}>{notice}</AppText>
      </View>
    </RevealFrame>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    heading: { ...readingTypography.hero, textAlign: 'center', color: colors.home.ink },
    date: { color: colors.phaseReveal.period.ink },
    description: { ...readingTypography.body, textAlign: 'center', color: colors.home.muted },
    notice: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      padding: spacing.lg,
      borderRadius: radius.lg,
      backgroundColor: colors.home.surface,
    },
    noticeText: { ...readingTypography.caption, flex: 1, color: colors.home.muted },
  });
