import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { DetailHeader } from '@/core/DetailHeader';
import { JournalFrame } from '@/core/journal/JournalFrame';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';
import { SettingsCard } from '../kit/SettingsCard';
import { SwitchRow } from '../kit/SwitchRow';

/** A preview, as it says itself: nothing reads these switches yet. */
export function HideContentScreen() {
  const styles = useThemedStyles(sheet);
  const [relationship, setRelationship] = useState(true);
  const [pregnancy, setPregnancy] = useState(true);
  return (
    <JournalFrame>
      <DetailHeader title="مخفی‌کردن محتوا" />
      <ScrollView showsVerticalScrollIndicator={false}>
        <AppText style={styles.lead}>
          نمایش موضوع‌ها را در این پیش‌نمایش انتخاب کن. این گزینه‌ها هنوز به فهرست مطالب متصل نیستند و
          پس از خروج نگه داشته نمی‌شوند.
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
      </ScrollView>
    </JournalFrame>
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
