import { useRef } from 'react';
import { ScrollView } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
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
