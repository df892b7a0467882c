import type { CycleSnapshot } from 'domain/api/cycle';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { font, radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { Choice } from '@/core/widgets/inputs/Choice';
import { TextField } from '@/core/widgets/inputs/TextField';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { useMethodEditor } from './useMethodEditor';

export const pageTitle = 'شخصی‌سازی چرخه';

const words = {
  cycle: {
    title: 'طول چرخه',
    note: 'فاصلهٔ شروع یک پریود تا شروع پریود بعدی.',
    history:
      'ثبت شروع پریودها مبنای محاسبه است. اگر سابقه کافی نباشد، از اطلاعات اولیهٔ تو یا تخمین اولیه استفاده می‌کنیم. عدد دستی فقط در حالت دستی به کار می‌رود.',
  },
  period: {
    title: 'مدت معمول پریود',
    note: 'تعداد روزهایی که معمولاً خون‌ریزی داری.',
    history:
      'از روزهای پیوستهٔ ثبت‌شده در چرخه‌های قبلی استفاده می‌کنیم. پریود جاری و ثبت‌های پراکنده وارد میانگین نمی‌شوند. تا داشتن ثبت کافی، مدت پریود در اطلاعات اولیهٔ تو مبناست.',
  },
};

const options = [
  { mode: 'history', label: 'محاسبه با کلوا' },
  { mode: 'manual', label: 'ورود دستی' },
] as const;

/** Whether a length is worked out from her records or given by her. */
export function MethodEditor({ snapshot, isCycle }: { snapshot: CycleSnapshot; isCycle: boolean }) {
  const styles = useThemedStyles(sheet);
  const editor = useMethodEditor(snapshot, isCycle);
  const { mode, text, valid, saving, message } = editor;
  const { title, note, history } = words[isCycle ? 'cycle' : 'period'];
  return (
    <>
      <JournalHeader title={pageTitle} onClose={editor.leave} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <AppText weight="bold" role="heading" style={styles.title}>
          {title}
        </AppText>
        <AppText style={styles.note}>{note}</AppText>
        <View role="radiogroup" style={styles.options}>
          {options.map((option) => {
            const selected = option.mode === mode;
            return (
              <Choice
                key={option.mode}
                chosen={selected}
                disabled={saving}
                onPress={() => editor.setMode(option.mode)}
                style={styles.option}
                chosenStyle={styles.selected}
              >
                <AppText weight={selected ? 'semibold' : 'regular'} style={styles.body}>
                  {selected ? `${option.label} ✓` : option.label}
                </AppText>
              </Choice>
            );
          })}
        </View>
        {mode === 'manual' ? (
          <>
            <AppText style={styles.body}>تعداد روز</AppText>
            <TextField
              label="تعداد روز"
              value={text}
              onChangeText={editor.type}
              editable={!saving}
              keyboardType="number-pad"
              maxLength={3}
              style={styles.input}
            />
            <AppText style={styles.note}>
              عدد انتخابی تو مبنای تخمین می‌ماند تا روش را تغییر بدهی.
            </AppText>
            {text !== '' && !valid && (
              <AppText role="alert" style={styles.error}>
                یک عدد از 1 تا 365 وارد کن.
              </AppText>
            )}
          </>
        ) : (
          <AppText style={styles.note}>{history}</AppText>
        )}
        {message !== '' && (
          <AppText aria-live="polite" style={styles.error}>
            {message}
          </AppText>
        )}
        <JournalButton
          label="ذخیره"
          busy={saving}
          disabled={mode === 'manual' && !valid}
          onPress={editor.save}
        />
        <AppText style={styles.note}>
          این عدد روزهای خون‌ریزی واقعی را ثبت نمی‌کند. تخمین‌ها برای جلوگیری از بارداری کاربرد ندارند.
        </AppText>
      </ScrollView>
    </>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    content: { padding: spacing.xl, gap: spacing.md },
    title: { ...readingTypography.title, color: colors.home.ink },
    note: { ...readingTypography.caption, color: colors.home.muted },
    body: { ...readingTypography.body, color: colors.home.ink },
    options: { gap: spacing.sm },
    option: {
      minHeight: 56,
      justifyContent: 'center',
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.md,
      backgroundColor: colors.home.surface,
    },
    selected: { borderColor: colors.home.accent, backgroundColor: colors.home.accentSoft },
    input: {
      minHeight: 56,
      borderColor: colors.home.control,
      backgroundColor: colors.home.surface,
      fontFamily: font.bold,
      fontSize: 20,
      writingDirection: 'ltr',
    },
    error: { ...readingTypography.caption, color: colors.danger },
  });
