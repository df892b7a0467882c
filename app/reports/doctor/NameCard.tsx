import { Card } from '@/core/widgets/Card';
import { TextField } from '@/core/widgets/inputs/TextField';
import { ReportNote } from '../kit/ReportNote';
import { ReportTitle } from '../kit/ReportTitle';
import type { Composer } from './useComposer';

export const NameCard = ({ composer }: { composer: Composer }) => (
  <Card>
    <ReportTitle title="نام روی گزارش" />
    <TextField
      label="نام روی گزارش"
      accessibilityHint="اختیاری است و ذخیره نمی‌شود"
      placeholder="اختیاری"
      maxLength={60}
      autoComplete="name"
      returnKeyType="done"
      value={composer.name}
      onChangeText={composer.setName}
    />
    <ReportNote text="فقط روی همین فایل چاپ می‌شود و جایی ذخیره نمی‌شود." />
  </Card>
);
