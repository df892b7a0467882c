/*
 * Lists further ways to get help under a short question, as one secondary button for each way in
 * the order given. The caller decides what they are and what a press does.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';

/**
 * The label also serves as the React key, so two ways in one list need different labels.
 */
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
