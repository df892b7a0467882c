import type { Ending } from 'domain/cycle/pregnancy';
import type { DateKey } from 'domain/dateKeys';
import { endingTitles } from '@/core/account/ending';
import { DateField } from '../kit/DateField';
import { StepTitle } from '../kit/StepTitle';

type Props = {
  reason: Ending['reason'];
  date: DateKey | undefined;
  onSelect: (date: DateKey) => void;
};

/** On which day the pregnancy ended. */
export const EndingDay = ({ reason, date, onSelect }: Props) => (
  <>
    <StepTitle
      title={endingTitles[reason]}
      subtitle="روزش را انتخاب کن. خون‌ریزی را از همان روز می‌توانی ثبت کنی."
    />
    <DateField value={date} onSelect={onSelect} />
  </>
);
