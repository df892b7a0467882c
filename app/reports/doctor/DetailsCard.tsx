/*
 * Offers the optional text fields for the doctor, as detailFields lists them. What is typed goes
 * straight to the composer and comes back as the value, so the card keeps no state of its own.
 */
import { toEnglishDigits } from 'domain/digits';
import { View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { AppText } from '@/core/widgets/AppText';
import { Card } from '@/core/widgets/Card';
import { TextField } from '@/core/widgets/inputs/TextField';
import { ReportNote } from '../kit/ReportNote';
import { ReportTitle } from '../kit/ReportTitle';
import { reportStyles } from '../kit/reportStyles';
import { detailFields } from './detailFields';
import type { Composer } from './useComposer';

/**
 * For the age. The input mode just picks the keyboard, so other characters can still arrive by
 * pasting.
 */
const number = { inputMode: 'numeric', maxLength: 3 } as const;
/** As high as the longest hint on a narrow phone. */
const text = { multiline: true, maxLength: 700, style: { minHeight: 112 } } as const;

/** What she wants to say beside her records. */
export function DetailsCard({ composer }: { composer: Composer }) {
  const report = useThemedStyles(reportStyles);
  // A field without a section is always there; one with a section comes and goes with its switch.
  // Hiding a field does not clear its text here, so what was typed is not lost by switching.
  const shown = detailFields.filter(({ section }) => !section || composer.sections.has(section));
  return (
    <Card>
      <ReportTitle title="توضیح‌های اختیاری برای پزشک" />
      <ReportNote text="هرچه اینجا بنویسی در گزارش می‌آید و در حساب ذخیره نمی‌شود. موارد خالی با «وارد نشده» یا «ثبت نشده» مشخص می‌شوند." />
      {shown.map(({ key, label, hint }) => (
        <View key={key}>
          <AppText weight="semibold" style={report.body}>
            {label}
          </AppText>
          <TextField
            label={label}
            accessibilityHint={hint}
            placeholder={hint}
            value={composer.details[key] ?? ''}
            onChangeText={(typed) => composer.change({ [key]: toEnglishDigits(typed) })}
            {...(key === 'age' ? number : text)}
          />
        </View>
      ))}
    </Card>
  );
}
