import { Card } from '@/core/Card';
import { openDating } from '@/onboarding/switch/openDating';
import { ReportEmpty } from '../kit/ReportEmpty';

/** In place of the report while nobody knows how far the pregnancy is. */
export function NeedsDate({ invalid }: { invalid: boolean }) {
  return (
    <Card hero>
      <ReportEmpty
        title="هفتهٔ بارداری"
        detail={
          invalid
            ? 'تاریخ ثبت‌شده با امروز جور درنمی‌آید. آن را بررسی کن.'
            : 'برای ساخت گزارش، زمان بارداری را ثبت کن.'
        }
        action={{ label: invalid ? 'بررسی تاریخ' : 'ثبت تاریخ', onPress: openDating }}
      />
    </Card>
  );
}
