/*
 * Asks for the date of the pregnancy in place of the report, with words picked by `reason`; either
 * prompt leads to `openDating`.
 */
import { openDating } from '@/core/navigation/openDating';
import { Card } from '@/core/widgets/Card';
import { ReportEmpty } from '../kit/ReportEmpty';

/**
 * These keys are also the type of `reason`, and each entry is spread into `ReportEmpty`, so it has
 * to fit that component's props.
 */
const prompts = {
  undated: {
    detail: 'برای ساخت گزارش، زمان بارداری را ثبت کن.',
    action: { label: 'ثبت تاریخ', onPress: openDating },
  },
  ahead: {
    detail: 'تاریخ ثبت‌شده با امروز جور درنمی‌آید. آن را بررسی کن.',
    action: { label: 'بررسی تاریخ', onPress: openDating },
  },
};

/** In place of the report while there is no week to tell. */
export const NeedsDate = ({ reason }: { reason: keyof typeof prompts }) => (
  <Card hero>
    <ReportEmpty title="هفتهٔ بارداری" {...prompts[reason]} />
  </Card>
);
