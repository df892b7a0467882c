import { toUiDigits } from 'domain/digits';
import { StyleSheet, TextInput, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { JournalButton } from '@/core/journal/JournalButton';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { font, radius, readingTypography, spacing } from '@/core/tokens';
import type { PhoneLinking } from './usePhoneLinking';

export function LinkPhoneStep({ linking }: { linking: PhoneLinking }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { wait, label } = linking.countdown;
  return (
    <>
      <AppText weight="bold" role="heading" style={styles.heading}>
        شماره موبایلت را وارد کن
      </AppText>
      <AppText style={styles.hint}>
        کد تأیید برایت پیامک می‌شود. این شماره بعد از ثبت عوض نمی‌شود.
      </AppText>
      <View style={[styles.row, linking.invalid && styles.invalid]}>
        <AppText weight="bold" style={styles.prefix}>
          +98
        </AppText>
        <TextInput
          aria-label="شماره موبایل"
          value={toUiDigits(linking.typed)}
          onChangeText={linking.type}
          autoFocus
          keyboardType="phone-pad"
          autoComplete="tel"
          placeholder="912 123 4567"
          placeholderTextColor={colors.home.disabledInk}
          style={styles.input}
        />
      </View>
      {linking.invalid && (
        <AppText role="alert" style={styles.error}>
          شماره موبایل معتبر نیست.
        </AppText>
      )}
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
    row: {
      height: 56,
      marginVertical: spacing.md,
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.md,
      backgroundColor: colors.home.background,
    },
    invalid: { borderColor: colors.danger },
    prefix: { fontSize: 16, writingDirection: 'ltr', color: colors.home.ink },
    input: {
      flex: 1,
      height: '100%',
      marginLeft: spacing.md,
      fontFamily: font.medium,
      fontSize: 17,
      textAlign: 'left',
      writingDirection: 'ltr',
      color: colors.home.ink,
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    error: { ...readingTypography.caption, marginBottom: spacing.md, color: colors.danger },
  });
