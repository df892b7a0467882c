import { useState } from 'react';
import { View } from 'react-native';
import { AnswerChoices } from '@/core/AnswerChoices';
import { AppText } from '@/core/AppText';
import { JournalButton } from '@/core/buttons/JournalButton';
import { JournalCard } from '@/core/journal/JournalCard';
import { useThemedStyles } from '@/core/theme';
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
