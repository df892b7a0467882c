import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { SwitchRow } from '@/core/widgets/rows/SwitchRow';

/** A preview, as it says itself: nothing reads these switches yet. */
export function HideContentScreen() {
  const styles = useThemedStyles(sheet);
  const [relationship, setRelationship] = useState(true);
  const [pregnancy, setPregnancy] = useState(true);
  return (
    <JournalPage detail title="مخفی‌کردن محتوا">
      <AppText style={styles.lead}>
        نمایش موضوع‌ها را در این پیش‌نمایش انتخاب کن. این گزینه‌ها هنوز به فهرست مطالب متصل نیستند و پس
        از خروج نگه داشته نمی‌شوند.
      </AppText>
      <SettingsCard>
        <SwitchRow
          title="محتوای رابطه جنسی"
          value={relationship}
          divided
          onChange={setRelationship}
        />
        <SwitchRow title="محتوای بارداری" value={pregnancy} onChange={setPregnancy} />
      </SettingsCard>
    </JournalPage>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    lead: {
      ...readingTypography.body,
      margin: spacing.xl,
      textAlign: 'center',
      color: colors.home.muted,
    },
  });
