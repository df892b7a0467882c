import { meaningOf } from 'domain/life/meanings';
import { useRef } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';
import { spacing } from '@/core/design/tokens';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { useToday } from '@/core/useToday';
import { AdviceBox } from '@/core/widgets/AdviceBox';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { useLife } from '@/cycle/data/useLife';
import { GrowthCard } from './growthCard/GrowthCard';

/** The growth of any pregnancy, for whoever would like to look ahead. */
export function PregnancyGrowthScreen() {
  const page = useRef<ScrollView>(null);
  const life = useLife({ today: useToday() });
  const actNow = life && meaningOf(life.stage).actNow;
  return (
    <JournalPage
      detail
      title="مرور رشد بارداری"
      onClose={leaveScreen}
      style={styles.content}
      scroller={page}
    >
      {actNow && <AdviceBox advice={actNow} />}
      <GrowthCard explore onPreset={() => page.current?.scrollTo({ y: 0 })} />
    </JournalPage>
  );
}

const styles = StyleSheet.create({ content: { gap: spacing.xl, padding: spacing.xl } });
