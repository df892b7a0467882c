import { ScrollView, StyleSheet } from 'react-native';
import { DetailHeader } from '@/core/DetailHeader';
import { JournalFrame } from '@/core/journal/JournalFrame';
import { leaveScreen } from '@/core/leaveScreen';
import { spacing } from '@/core/tokens';
import { GrowthCard } from './growthCard/GrowthCard';

/** The growth of any pregnancy, for whoever would like to look ahead. */
export function PregnancyGrowthScreen() {
  return (
    <JournalFrame>
      <DetailHeader title="مرور رشد بارداری" onBack={leaveScreen} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <GrowthCard explore />
      </ScrollView>
    </JournalFrame>
  );
}

const styles = StyleSheet.create({ content: { gap: spacing.xl, padding: spacing.xl } });
