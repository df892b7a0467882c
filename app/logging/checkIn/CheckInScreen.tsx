import { toUiDigits } from 'domain/digits';
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { Icon } from '@/core/widgets/icons';
import { Choice } from '@/core/widgets/inputs/Choice';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { JournalIntro } from '@/core/widgets/journal/JournalIntro';
import { JournalNotice } from '@/core/widgets/journal/JournalNotice';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { Press } from '@/core/widgets/Press';
import { ReadingState } from '@/core/widgets/ReadingState';
import { announce } from '@/platform/announce';
import { Picture } from '@/platform/Picture';
import { StepBar } from '../StepBar';
import { checkInQuestions } from './questions';
import { useCheckIn } from './useCheckIn';

/** From here on, the picture would push the question off a small screen. */
const LARGE_LETTERS = 1.5;

const done = 'حال امروز ثبت شد';

/** Four quick questions about today. */
export function CheckInScreen() {
  const styles = useThemedStyles(sheet);
  const checkIn = useCheckIn();
  const { fontScale } = useWindowDimensions();
  const { day, index, answer, saving, saved, failed } = checkIn;
  const { topic, question, image } = checkInQuestions[index] ?? checkInQuestions[0];
  const count = checkInQuestions.length;
  useEffect(() => announce(saved ? done : question), [saved, question]);
  const nextLabel = index < count - 1 ? 'ادامه' : 'ذخیره حال امروز';
  return (
    <JournalPage
      title="حال امروز"
      onClose={checkIn.close}
      footer={
        <View style={styles.footer}>
          {failed && (
            <AppText role="alert" style={styles.failure}>
              ذخیره انجام نشد. پاسخ‌ها حفظ شده‌اند؛ دوباره تلاش کن.
            </AppText>
          )}
          {index > 0 && !saved && <BackStep disabled={saving} onPress={checkIn.back} />}
          <JournalButton
            label={saved ? 'بازگشت به امروز' : nextLabel}
            disabled={!saved && answer === undefined}
            busy={saving}
            onPress={saved ? checkIn.close : checkIn.advance}
          />
        </View>
      }
    >
      {saved ? (
        <JournalIntro title={done} subtitle="پاسخ‌ها در حسابت ذخیره شدند." />
      ) : (
        <JournalIntro
          title="کمی از امروزت بگو"
          subtitle={`پرسش ${toUiDigits(index + 1)} از ${toUiDigits(count)}`}
        />
      )}
      <StepBar reached={saved ? count : index + 1} />
      {!day.data && <ReadingState loading={day.loading} error={day.error} onRetry={day.retry} />}
      <JournalCard tone={saved ? 'sage' : 'plain'}>
        {fontScale < LARGE_LETTERS && <Picture source={image} style={styles.image} />}
        {saved ? (
          <View style={styles.done}>
            <Icon name="check" />
            <AppText style={styles.doneText}>برای مرور بقیهٔ روز، به صفحهٔ امروز برگرد.</AppText>
          </View>
        ) : (
          <>
            <AppText style={styles.topic}>{topic}</AppText>
            <AppText role="heading" weight="bold" style={styles.question}>
              {question}
            </AppText>
            <View role="radiogroup" aria-label={question} style={styles.answers}>
              {[true, false].map((value) => (
                <Answer
                  key={String(value)}
                  label={value ? 'بله' : 'خیر'}
                  chosen={answer === value}
                  disabled={saving || !day.data}
                  onPress={() => checkIn.choose(value)}
                />
              ))}
            </View>
          </>
        )}
      </JournalCard>
      <JournalNotice>
        ثبت‌ها در حساب شخصی تو ذخیره می‌شوند. پاسخ‌ها با تأیید سؤال آخر ذخیره می‌شوند.
      </JournalNotice>
    </JournalPage>
  );
}

type AnswerProps = { label: string; chosen: boolean; disabled: boolean; onPress: () => void };

function Answer({ label, chosen, disabled, onPress }: AnswerProps) {
  const styles = useThemedStyles(sheet);
  return (
    <Choice
      label={label}
      chosen={chosen}
      disabled={disabled}
      onPress={onPress}
      style={styles.answer}
      chosenStyle={styles.chosen}
      pressedStyle={styles.dimmed}
      offStyle={styles.dimmed}
    >
      <AppText weight="semibold" style={styles.answerLabel}>
        {label}
      </AppText>
      {chosen && <Icon name="check" size={20} />}
    </Choice>
  );
}

function BackStep({ disabled, onPress }: { disabled: boolean; onPress: () => void }) {
  const styles = useThemedStyles(sheet);
  return (
    <Press
      label="پرسش قبل"
      disabled={disabled}
      onPress={onPress}
      style={styles.back}
      offStyle={styles.dimmed}
    >
      <Icon name="back" size={20} />
      <AppText style={styles.backLabel}>قبلی</AppText>
    </Press>
  );
}

const sheet = (colors: Palette) => {
  const { home } = colors;
  return StyleSheet.create({
    image: { width: '100%', height: 180, borderRadius: radius.md },
    topic: { ...readingTypography.caption, marginTop: spacing.md, color: home.muted },
    question: { ...readingTypography.hero, color: home.ink },
    answers: { flexDirection: 'row-reverse', gap: spacing.md, marginTop: spacing.lg },
    answer: {
      flex: 1,
      minHeight: 56,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.md,
      backgroundColor: home.surface,
    },
    chosen: { borderColor: home.accent, backgroundColor: home.accentSoft },
    dimmed: { opacity: 0.5 },
    answerLabel: { ...readingTypography.body, color: home.ink },
    done: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      marginTop: spacing.lg,
    },
    doneText: { ...readingTypography.body, flex: 1, color: home.ink },
    footer: { gap: spacing.sm, paddingHorizontal: spacing.xl, paddingVertical: spacing.md },
    failure: { ...readingTypography.caption, color: colors.danger },
    back: {
      minHeight: 44,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
    },
    backLabel: { ...readingTypography.body, color: home.ink },
  });
};
