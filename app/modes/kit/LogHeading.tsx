import type { DateKey } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';
import { useJournalDay } from '@/cycle/data/journalDay';
import { ModeHeading } from './ModeHeading';

type Props = { selected: DateKey; today: DateKey };

/** Names the day that is being logged; from any other than today, one press leads back. */
export function LogHeading({ selected, today }: Props) {
  const select = useJournalDay((day) => day.select);
  if (selected === today) return <ModeHeading title="ثبت امروز" />;
  return (
    <ModeHeading
      title={`ثبت ${formatDateKey(selected)}`}
      action="بازگشت به امروز"
      onPress={() => select(today)}
    />
  );
}
