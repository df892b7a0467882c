import { toUiDigits } from 'domain/digits';
import { matching } from 'domain/search';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { CalendarButton } from '@/core/widgets/buttons/CalendarButton';
import { TextField } from '@/core/widgets/inputs/TextField';
import { ReadingState } from '@/core/widgets/ReadingState';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { SettingsNote } from '@/core/widgets/rows/SettingsNote';
import { SwitchRow } from '@/core/widgets/rows/SwitchRow';
import { MAX_CALENDAR_SYMPTOMS, recordedCalendarSymptoms } from './calendarFilters';
import { useCalendarEntries } from './useCalendarEntries';

type Props = {
  chosen: string[];
  today: string;
  busy: boolean;
  search: string;
  onSearch: (text: string) => void;
  onChange: (symptoms: string[]) => void;
};

/** Which logged symptoms get a dot on the calendar. */
export function SymptomFilters(props: Props) {
  const entries = useCalendarEntries(true);
  return (
    <>
      {props.search.trim() === '' && (
        <>
          <GroupLabel title="علائم ثبت‌شده" />
          <SettingsNote>
            {`تا ${toUiDigits(MAX_CALENDAR_SYMPTOMS)} علامت انتخاب کن. روزهای ثبت هر علامت با رنگ جدا روی تقویم مشخص می‌شوند.`}
          </SettingsNote>
        </>
      )}
      {!entries.data ? (
        <ReadingState loading={entries.loading} error={entries.error} onRetry={entries.retry} />
      ) : (
        <SymptomChoice {...props} recorded={recordedCalendarSymptoms(entries.data, props.today)} />
      )}
    </>
  );
}

function SymptomChoice({
  chosen,
  recorded,
  busy,
  search,
  onSearch,
  onChange,
}: Props & { recorded: string[] }) {
  const styles = useThemedStyles(sheet);
  const labels = [...new Set([...chosen, ...recorded])];
  const shown = labels.filter(matching(search));
  // While she searches, the field stays: it hides the rest of the page until it is cleared.
  if (labels.length === 0 && search === '')
    return <SettingsNote>بعد از ثبت علائم، می‌توانی آن‌ها را اینجا انتخاب کنی.</SettingsNote>;
  const full = chosen.length >= MAX_CALENDAR_SYMPTOMS;
  return (
    <>
      <TextField
        label="جست‌وجوی علائم ثبت‌شده"
        placeholder="جست‌وجوی علامت"
        value={search}
        onChangeText={onSearch}
        style={styles.search}
      />
      {shown.length > 0 ? (
        <SettingsCard>
          {shown.map((label, index) => {
            const on = chosen.includes(label);
            return (
              <SwitchRow
                key={label}
                title={label}
                value={on}
                divided={index < shown.length - 1}
                disabled={busy || (!on && full)}
                onChange={() =>
                  onChange(on ? chosen.filter((other) => other !== label) : [...chosen, label])
                }
              />
            );
          })}
        </SettingsCard>
      ) : (
        <SettingsNote>علامتی با این نام پیدا نشد.</SettingsNote>
      )}
      {chosen.length > 0 && (
        <View style={styles.clear}>
          <CalendarButton
            text
            label="پاک کردن انتخاب علائم"
            disabled={busy}
            onPress={() => onChange([])}
          />
        </View>
      )}
    </>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    search: {
      marginTop: spacing.md,
      marginHorizontal: spacing.xl,
      backgroundColor: home.surface,
    },
    clear: { marginTop: spacing.sm },
  });
