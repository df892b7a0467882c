/*
 * Lets her pick a range, run the review and read the result below. It keeps no state: range,
 * progress, error and result come from the `records` object, and a note text goes up through
 * `onNote`. Choosing a chip only sets the range and clears the old result; the button does the
 * reading.
 */
import { ScrollView, View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { Chip } from '@/core/widgets/inputs/Chip';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { JournalIntro } from '@/core/widgets/journal/JournalIntro';
import { assistantStyles } from '../kit/assistantStyles';
import { Failure } from '../kit/Failure';
import { leaveAssistant } from '../kit/leaveAssistant';
import { ReviewResult } from './ReviewResult';
import { LAST_CYCLE, type RecordsRange, type useRecordsReview } from './useRecordsReview';

/**
 * The offered values must belong to `RecordsRange`, and the labels must differ because they serve
 * as keys.
 */
const ranges: { range: RecordsRange; label: string }[] = [
  { range: LAST_CYCLE, label: 'چرخهٔ کامل قبلی' },
  { range: 7, label: '7 روز اخیر' },
  { range: 30, label: '30 روز اخیر' },
  { range: 90, label: '90 روز اخیر' },
];

type Props = { records: ReturnType<typeof useRecordsReview>; onNote: (text: string) => void };

export function RecordsView({ records, onNote }: Props) {
  const assistant = useThemedStyles(assistantStyles);
  // Before the first run and after a change of range none of these three is set, so `busy` needs
  // its default. Each new state replaces the whole previous one, so an error and a result don't
  // appear together.
  const { review, busy = false, error } = records;
  // The chips are disabled during a run, since choosing a range would discard the result on its
  // way. The retry button repeats the run for the range still chosen.
  return (
    <>
      <JournalHeader title="مرور ثبت‌های من" onClose={leaveAssistant} />
      <ScrollView contentContainerStyle={assistant.content}>
        <JournalIntro
          title="از ثبت‌های خودت شروع کنیم"
          subtitle="روزهای ثبت‌شدهٔ پریود و تعداد روزهای هر علامت را مرور می‌کنیم. محاسبه روی گوشی انجام می‌شود؛ این اطلاعات به سرویس هوش مصنوعی یا گفت‌وگو فرستاده نمی‌شوند."
        />
        <View style={assistant.block}>
          <View style={assistant.chips}>
            {ranges.map(({ range, label }) => (
              <Chip
                key={label}
                label={label}
                chosen={range === records.range}
                disabled={busy}
                onPress={() => records.choose(range)}
              />
            ))}
          </View>
          <JournalButton label="نمایش خلاصهٔ ثبت‌ها" busy={busy} onPress={records.run} />
          {error && (
            <Failure text={error} action={{ label: 'تلاش دوباره', onPress: records.run }} />
          )}
        </View>
        {review && <ReviewResult review={review} onNote={onNote} />}
      </ScrollView>
    </>
  );
}
