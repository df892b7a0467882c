import { ReportCard } from '../kit/ReportCard';
import { ReportNote } from '../kit/ReportNote';
import { ReportTitle } from '../kit/ReportTitle';
import { ReportField } from './ReportField';
import type { Composer } from './useComposer';

export const NameCard = ({ composer }: { composer: Composer }) => (
  <ReportCard>
    <ReportTitle title="نام روی گزارش" />
    <ReportField
      label="نام روی گزارش"
      hint="اختیاری است و ذخیره نمی‌شود"
      placeholder="اختیاری"
      maxLength={60}
      autoComplete="name"
      returnKeyType="done"
      value={composer.name}
      onChangeText={composer.setName}
    />
    <ReportNote text="فقط روی همین فایل چاپ می‌شود و جایی ذخیره نمی‌شود." />
  </ReportCard>
);
