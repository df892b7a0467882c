import { useState } from 'react';
import { View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { AppText } from '@/core/widgets/AppText';
import { AnswerChoices } from '@/core/widgets/inputs/AnswerChoices';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { JournalNotice } from '@/core/widgets/journal/JournalNotice';
import { partnerStyles } from '../partnerStyles';
import type { PartnerQuestion, PartnerQuiz } from './partnerContent';

export const QuizReader = ({ questions }: Pick<PartnerQuiz, 'questions'>) => (
  <>
    <JournalNotice>
      این کوییز برای مرور مطلب است. پاسخ‌ها با بستن مطلب پاک می‌شوند و برای کسی ارسال نمی‌شوند.
    </JournalNotice>
    {questions.map((question) => (
      <Question key={question.id} question={question} />
    ))}
  </>
);

function Question({ question }: { question: PartnerQuestion }) {
  const text = useThemedStyles(partnerStyles);
  const [answer, setAnswer] = useState<string>();
  const { prompt, options, correctOptionId, explanation } = question;
  return (
    <JournalCard>
      <View style={text.column}>
        <AppText weight="bold" style={text.heading}>
          {prompt}
        </AppText>
        <AnswerChoices question={prompt} options={options} chosen={answer} onChoose={setAnswer} />
        {answer && (
          <View aria-live="polite">
            <AppText weight="semibold" style={text.body}>
              {answer === correctOptionId ? 'درست انتخاب کردی.' : 'یک بار دیگر به موقعیت نگاه کن.'}
            </AppText>
            <AppText style={text.body}>{explanation}</AppText>
          </View>
        )}
      </View>
    </JournalCard>
  );
}
