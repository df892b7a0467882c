import { useState } from 'react';
import { View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { partnerStyles } from '../partnerStyles';
import type { PartnerStory } from './partnerContent';

export function SlideReader({ slides }: Pick<PartnerStory, 'slides'>) {
  const text = useThemedStyles(partnerStyles);
  const [index, setIndex] = useState(0);
  const slide = slides[index];
  return (
    <JournalCard tone="lilac">
      <View style={text.column}>
        <AppText style={text.caption}>{`${index + 1} از ${slides.length}`}</AppText>
        <AppText weight="bold" style={text.heading}>
          {slide?.title}
        </AppText>
        <AppText style={text.body}>{slide?.body}</AppText>
        <JournalButton
          secondary
          label="بخش قبلی"
          disabled={index === 0}
          onPress={() => setIndex(index - 1)}
        />
        <JournalButton
          label="بخش بعدی"
          disabled={index === slides.length - 1}
          onPress={() => setIndex(index + 1)}
        />
      </View>
    </JournalCard>
  );
}
