/*
 * Shows a bordered box with a heading and an explanation, in one of two versions chosen by a
 * single flag. By default it ends in a button that pushes the assistant's settings, where she
 * decides what is used and kept. With `disabled` set, both texts change and the button is left
 * out, so the box only informs.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { assistantStyles } from './assistantStyles';

/** What has to happen before the first conversation; `disabled`: nothing that she could do. */
export function AssistantSetup({ disabled = false }: { disabled?: boolean }) {
  const assistant = useThemedStyles(assistantStyles);
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.box}>
      <AppText role="heading" weight="semibold" style={assistant.heading}>
        {disabled ? 'دستیار کلوا هنوز روی این سرور فعال نیست' : 'پیش از اولین گفت‌وگو'}
      </AppText>
      <AppText style={assistant.muted}>
        {disabled
          ? 'پس از فعال شدن سرویس، می‌توانی گفت‌وگو را شروع کنی.'
          : 'انتخاب کن چه اطلاعاتی در گفت‌وگو استفاده شود و تاریخچه ذخیره شود یا نه.'}
      </AppText>
      {!disabled && (
        <JournalButton
          label="حریم خصوصی و شروع"
          onPress={() => router.push('/(app)/assistant-settings')}
        />
      )}
    </View>
  );
}

/**
 * Takes the palette as an argument, so the border and surface follow the current theme. The gap
 * spaces whatever children are present, so leaving out the button leaves no hole at the bottom.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    box: {
      gap: spacing.md,
      marginTop: spacing.lg,
      padding: spacing.lg,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.lg,
      backgroundColor: home.surface,
    },
  });
