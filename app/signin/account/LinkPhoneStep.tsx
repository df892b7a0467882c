/*
 * Draws the first step: typing the number and asking for a code. Everything shown and every action
 * comes from `linking`, so the step can be unmounted and drawn again without losing anything.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { PhoneField } from '../PhoneField';
import type { PhoneLinking } from './usePhoneLinking';

export function LinkPhoneStep({ linking }: { linking: PhoneLinking }) {
  const styles = useThemedStyles(sheet);
  // The code step reads the same countdown. A wait still running when she comes back to correct
  // the number therefore holds this button too, and shows as its label.
  const { wait, label } = linking.countdown;
  // The button opens on `phone` and not on `typed`: text in the field is not enough while
  // `linking` has no number from it.
  return (
    <>
      <AppText weight="bold" role="heading" style={styles.heading}>
        شماره موبایلت را وارد کن
      </AppText>
      <AppText style={styles.hint}>
        کد تأیید برایت پیامک می‌شود. این شماره بعد از ثبت عوض نمی‌شود.
      </AppText>
      <View style={styles.field}>
        <PhoneField
          autoFocus
          typed={linking.typed}
          onType={linking.type}
          invalid={linking.invalid}
          placeholder="912 123 4567"
        />
      </View>
      <JournalButton
        label={wait > 0 ? label : 'ارسال کد تأیید'}
        busy={linking.busy}
        disabled={!linking.phone || wait > 0}
        onPress={linking.request}
      />
    </>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    heading: { ...readingTypography.heading, color: colors.home.ink },
    hint: { ...readingTypography.caption, color: colors.home.muted },
    field: { marginVertical: spacing.md },
  });
