import type { StoryPhase } from 'domain/api/content';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Sheet } from '@/core/widgets/sheets/Sheet';
import { phaseCopy } from '../phaseCopy';
import { FactText } from './PhaseFact';
import { QuietLink } from './QuietLink';

export function PhaseSheet({ phase, onClose }: { phase: StoryPhase; onClose: () => void }) {
  const styles = useThemedStyles(sheet);
  const { name, rows } = phaseCopy[phase];
  return (
    <Sheet
      title={`${name} (تخمینی)`}
      onClose={onClose}
      footer={<QuietLink title="متوجه شدم" onPress={onClose} />}
    >
      <View style={styles.texts}>
        {rows.map((row) => (
          <FactText key={row.label} {...row} />
        ))}
        <AppText style={styles.note}>
          این وضعیت از اطلاعات ثبت‌شده تخمین زده شده است؛ زمان واقعی چرخه و علائم هر فرد می‌تواند
          متفاوت باشد.
        </AppText>
      </View>
    </Sheet>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    texts: { gap: spacing.md },
    note: { ...readingTypography.caption, color: colors.home.muted },
  });
