import { useRef } from 'react';
import { ScrollView } from 'react-native';
import { JournalFrame } from '@/core/journal/JournalFrame';
import { JournalHeader } from '@/core/journal/JournalHeader';
import { leaveScreen } from '@/core/leaveScreen';
import { useThemedStyles } from '@/core/theme';
import { partnerStyles } from '../partnerStyles';
import { PartnerLearning } from './PartnerLearning';

export function PartnerLibrary() {
  const text = useThemedStyles(partnerStyles);
  const scroll = useRef<ScrollView>(null);
  return (
    <JournalFrame>
      <JournalHeader title="مطالب همراه" onClose={() => leaveScreen('/(app)/partner-home')} />
      <ScrollView
        ref={scroll}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={text.page}
      >
        <PartnerLearning onNavigate={() => scroll.current?.scrollTo({ y: 0, animated: false })} />
      </ScrollView>
    </JournalFrame>
  );
}
