import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { JournalButton } from '@/core/buttons/JournalButton';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';

type Way = { label: string; onPress: () => void };

/** Where to go when the answer was not here. */
export function MoreHelp({ ways }: { ways: Way[] }) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.block}>
      <AppText style={styles.question}>جوابت اینجا نبود؟</AppText>
      {ways.map((way) => (
        <JournalButton key={way.label} secondary {...way} />
      ))}
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    block: { gap: spacing.md, paddingHorizontal: spacing.xl, paddingTop: spacing.xxl },
    question: { ...readingTypography.body, textAlign: 'center', color: home.muted },
  });
