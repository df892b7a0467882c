/*
 * Lays out a finished review: the day counts, the most frequent symptoms, the way to a visit note
 * and the related reading. All figures come ready from `summary`; this component only shortens the
 * symptom list and chooses the texts for empty cases. The note is built when she presses the
 * button and goes to the parent through `onNote`.
 */
import { router } from 'expo-router';
import { View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { SettingsNote } from '@/core/widgets/rows/SettingsNote';
import { assistantStyles } from '../kit/assistantStyles';
import { ListRow } from '../kit/ListRow';
import { TextLink } from '../kit/TextLink';
import { noSymptoms, rangeText, recordsNote } from './recordsSummary';
import type { RecordsReview } from './useRecordsReview';

/**
 * The hint below the list spells out this number as a literal 8, so the two have to change
 * together.
 */
const MOST_SYMPTOMS = 8;

type Props = { review: RecordsReview; onNote: (text: string) => void };

export function ReviewResult({ review, onNote }: Props) {
  const assistant = useThemedStyles(assistantStyles);
  // An empty `reading` has two meanings, and `noLibrary` tells them apart: the catalog couldn't be
  // read, or it was read and holds nothing that fits.
  const { summary, reading, noLibrary } = review;
  const { days, recordedDays, periodDays, symptoms } = summary;
  // The summary is sorted by count, so the slice keeps the most frequent. With ten symptoms, eight
  // are listed here and the hint appears, while the note gets the whole summary and lists all ten.
  // The reading, too, was picked from the full list of labels.
  const frequent = symptoms.slice(0, MOST_SYMPTOMS);
  return (
    <>
      <GroupLabel tone="accent" title={rangeText(summary)} />
      <SettingsCard>
        <ListRow
          divided
          title={`${recordedDays} روز دارای ثبت از ${days} روز`}
          detail="روز بدون ثبت به معنی روز بدون علامت نیست."
        />
        <ListRow
          title={`${periodDays} روز پریود ثبت‌شده`}
          detail="تعداد روزها در همین بازه، نه تعداد چرخه‌ها"
        />
      </SettingsCard>
      <GroupLabel title="علائم ثبت‌شده" />
      {frequent.length > 0 ? (
        <SettingsCard>
          {frequent.map(({ label, count }, index) => (
            <ListRow
              key={label}
              title={label}
              meta={`${count} روز`}
              divided={index < frequent.length - 1}
            />
          ))}
        </SettingsCard>
      ) : (
        <SettingsNote>{noSymptoms}</SettingsNote>
      )}
      {symptoms.length > MOST_SYMPTOMS && (
        <SettingsNote>
          8 مورد پرتکرار اینجا دیده می‌شوند؛ همهٔ موارد در پیش‌نویس ویزیت می‌آیند.
        </SettingsNote>
      )}
      <SettingsNote>این خلاصه رابطهٔ علت و معلولی یا تشخیص پزشکی نشان نمی‌دهد.</SettingsNote>
      <View style={assistant.block}>
        <JournalButton
          label="آماده‌کردن یادداشت ویزیت"
          onPress={() => onNote(recordsNote(summary))}
        />
        <View>
          <TextLink label="ثبت علائم امروز" onPress={() => router.push('/(app)/symptoms')} />
          <TextLink label="دیدن تقویم" onPress={() => router.push('/(app)/calendar')} />
        </View>
      </View>
      <GroupLabel title="مطالعهٔ مرتبط" />
      <SettingsNote>
        انتخاب مطلب روی گوشی و بر اساس نام علائم است؛ علت علائم را مشخص نمی‌کند.
      </SettingsNote>
      {reading.length > 0 ? (
        <SettingsCard>
          {reading.map(({ id, title, symptom }, index) => (
            <ListRow
              key={id}
              title={title}
              detail={`برای مطالعه دربارهٔ «${symptom}»`}
              divided={index < reading.length - 1}
              onPress={() => router.push({ pathname: '/(app)/article', params: { id } })}
            />
          ))}
        </SettingsCard>
      ) : (
        <SettingsNote>
          {noLibrary
            ? 'محتوای آموزشی دریافت نشد. می‌توانی دوباره خلاصه را باز کنی.'
            : 'هنوز مطلب بازبینی‌شده‌ای برای این ثبت‌ها در دسترس نیست.'}
        </SettingsNote>
      )}
    </>
  );
}
