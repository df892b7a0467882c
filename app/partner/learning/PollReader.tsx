import { useState } from 'react';
import { View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { AnswerChoices } from '@/core/widgets/inputs/AnswerChoices';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { partnerStyles } from '../partnerStyles';
import type { PartnerPoll } from './partnerContent';

/** A question for the reader alone. */
export function PollReader({ poll }: { poll: PartnerPoll }) {
  const text = useThemedStyles(partnerStyles);
  const [choice, setChoice] = useState<string>();
  const { prompt, options, privacyNotice } = poll;
  return (
    <JournalCard>
      <View style={text.column}>
        <AppText weight="bold" style={text.heading}>
          {prompt}
        </AppText>
        <AppText style={text.caption}>{privacyNotice}</AppText>
        <AnswerChoices question={prompt} options={options} chosen={choice} onChoose={setChoice} />
        {choice && (
          <>
            <AppText aria-live="polite" style={text.caption}>
              انتخابت فقط در همین صفحه می‌ماند. می‌توانی آن را عوض کنی یا پاک کنی.
            </AppText>
            <JournalButton secondary label="پاک کردن انتخاب" onPress={() => setChoice(undefined)} />
          </>
        )}
      </View>
    </JournalCard>
  );
}
