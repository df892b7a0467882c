/*
 * Lets her see, type, correct and clear the weight of one day inside a LogSheet. WeightLogSheet
 * owns the typed text together with its day; WeightOfDay chooses between the saved number and the
 * field, and WeightField turns text into a valid number. A save goes through the functions
 * LogSheet hands to its child. Closing the sheet and opening the chart both pass through keepTyped
 * first, so a valid number she typed but didn't submit is still sent to be saved.
 */
import type { DailyEntry } from 'domain/api/daily';
import type { DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { confirmLeaving } from '@/core/navigation/confirmLeaving';
import { AppText } from '@/core/widgets/AppText';
import { BaseButton } from '@/core/widgets/buttons/BaseButton';
import { TextField } from '@/core/widgets/inputs/TextField';
import { JournalIcon } from '@/core/widgets/journal/JournalIcon';
import { useJournalDay } from '@/cycle/data/journalDay';
import { metricDefinitions, metricError } from '@/diary/metrics';
import { decimalText, decimalValue } from '@/logging/decimalEntry';
import { CardHead } from '@/logging/kit/CardHead';
import { CardLinkRow } from '@/logging/kit/CardLinkRow';
import { LoggerCard } from '@/logging/kit/LoggerCard';
import { LogSheet, type LogSheetProps } from '../logSheet/LogSheet';
import type { SavedDay } from '../logSheet/savedDay';

const { title, unit } = metricDefinitions.weight;

/** A day's weight; saving leaves the sheet open. */
export function WeightLogSheet(props: LogSheetProps & { subtitle?: string }) {
  /** What she types outlives a save that failed, and belongs to its day also after midnight. */
  const [typed, setTyped] = useState<{ text: string; date: DateKey }>();
  // While something is typed, its day wins over the one in the props. If the props move from day 5
  // to day 6 in the middle of typing, the sheet stays on day 5 and the weight is saved there; each
  // later keystroke carries that day on.
  const date = typed?.date ?? props.date;
  // True means that leaving may go on. The save is started but not awaited here, so a caller that
  // needs its outcome has to wait for it separately.
  const keepTyped = async ({ entry, save }: SavedDay) => {
    const weight = decimalValue(typed?.text ?? '');
    // Nothing to save: the text holds no number, or the number equals the saved one. With 62.5
    // saved, opening the editor and leaving it untouched causes no save.
    if (weight === undefined || weight === entry?.weightKg) return true;
    // A number outside what the metric accepts is not saved; the answer of confirmLeaving decides
    // whether she goes.
    if (metricError('weight', weight)) return confirmLeaving();
    save({ weightKg: weight });
    return true;
  };
  // The order matters: keep the typed weight, wait until saving has settled, and only then change
  // screens. If she chooses to stay or the save fails, the sheet remains open with her text.
  const openChart = async (log: SavedDay) => {
    // The chart would lack a weight that is still being saved.
    if (!(await keepTyped(log)) || (await log.settled()) === false) return;
    // Selects the sheet's day, which may differ from the one in the props, before the sheet closes
    // and the chart opens.
    useJournalDay.getState().select(date);
    props.onClose();
    router.push({ pathname: '/(app)/metric-detail', params: { metric: 'weight' } });
  };
  return (
    <LogSheet
      {...props}
      date={date}
      loadingLabel="دریافت وزن این روز"
      saveFailure="ذخیره انجام نشد. دوباره امتحان کن."
      beforeClose={keepTyped}
    >
      {(log) => (
        <LoggerCard>
          <WeightOfDay
            {...log}
            typed={typed?.text}
            onType={(text) => setTyped(text === undefined ? undefined : { text, date })}
          />
          <CardLinkRow label="دیدن نمودار" busy={log.saving} onPress={() => openChart(log)} />
        </LoggerCard>
      )}
    </LogSheet>
  );
}

type WeightProps = Pick<SavedDay, 'save' | 'saving'> & {
  /**
   * Required here, while keepTyped also copes with a day whose entry is missing.
   */
  entry: DailyEntry;
  /** Nothing while she only looks at the weight. */
  typed: string | undefined;
  /**
   * Text opens the field or keeps it open; undefined drops what was typed and returns to the saved
   * weight.
   */
  onType: (text: string | undefined) => void;
};

function WeightOfDay({ entry: { weightKg }, save, saving, typed, onType }: WeightProps) {
  const styles = useThemedStyles(sheet);
  // An empty string still counts as typing, so deleting the last digit of a saved weight leaves
  // the field open instead of jumping back to the number. Without a saved weight the field shows
  // from the start.
  if (typed !== undefined || weightKg === undefined) {
    const submit = async (weight: number) => {
      // The text is dropped only after a successful save, so a failed one leaves it in the field
      // for another try.
      if (await save({ weightKg: weight })) onType(undefined);
    };
    return (
      <>
        <CardHead icon="weight" title={title} />
        <WeightField text={typed ?? ''} saving={saving} onType={onType} onSubmit={submit} />
      </>
    );
  }
  return (
    <>
      <CardHead icon="weight" title={title}>
        <JournalIcon
          round
          icon="edit"
          label="ویرایش وزن"
          onPress={() => onType(String(weightKg))}
        />
        <JournalIcon
          round
          icon="clear"
          label="پاک‌کردن وزن"
          onPress={() => save({ weightKg: undefined })}
        />
      </CardHead>
      <View style={styles.row}>
        <AppText weight="bold" style={styles.value}>
          {weightKg}
        </AppText>
        <AppText style={styles.unit}>{unit}</AppText>
      </View>
    </>
  );
}

type FieldProps = {
  text: string;
  saving: boolean;
  /**
   * Always gets text here, never undefined; only WeightOfDay ends the typing.
   */
  onType: (text: string) => void;
  onSubmit: (weight: number) => void;
};

function WeightField({ text, saving, onType, onSubmit }: FieldProps) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // Worked out from the text on each render, so the text remains the single source and the number
  // can't drift from it.
  const weight = decimalValue(text);
  // The test for undefined comes first so that metricError gets a real number. Comparing with
  // undefined rather than testing truthiness leaves a typed 0 to metricError's judgement.
  const ready = weight !== undefined && !metricError('weight', weight) && !saving;
  // The keyboard's submit key also calls this, and a disabled button doesn't stop that key, so the
  // check has to be repeated here. It keeps out invalid numbers and a second save while one is
  // running.
  const submit = () => ready && onSubmit(weight);
  return (
    <View style={styles.row}>
      <TextField
        autoFocus
        label="وزن به کیلوگرم"
        placeholder="مثلاً 62.5"
        inputMode="decimal"
        value={toUiDigits(text)}
        onChangeText={(next) => onType(decimalText(next) ?? text)}
        onSubmitEditing={submit}
        style={styles.input}
      />
      <AppText style={styles.unit}>{unit}</AppText>
      <BaseButton
        label="ذخیره"
        spoken="ذخیره وزن"
        disabled={!ready}
        busy={saving}
        onPress={submit}
        ink={colors.home.accentInk}
        style={styles.save}
        offStyle={styles.off}
        labelStyle={readingTypography.body}
      />
    </View>
  );
}

/**
 * The input may shrink to nothing (`minWidth: 0`), which leaves room for the unit and the button
 * on a narrow screen.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    value: { fontSize: 40, lineHeight: 60, color: colors.home.ink },
    unit: { ...readingTypography.body, color: colors.home.muted },
    input: { flex: 1, minWidth: 0, fontSize: 18 },
    save: {
      minWidth: 80,
      minHeight: 48,
      borderRadius: radius.pill,
      backgroundColor: colors.home.accent,
    },
    off: { opacity: 0.4 },
  });
