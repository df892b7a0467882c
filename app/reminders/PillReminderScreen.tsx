/*
 * Draws the page on which a reminder for a pill or a supplement is set. The address chooses which
 * of the two, and `useMedicationDraft` holds the values, the sentences to show and the sheet that
 * is open. Controls hand their changes to that draft and are drawn again from it, so the
 * components here keep no state of their own. Saving goes through the draft too, while the
 * reminders store tells whether it is under way.
 */
import { persianWeekdays } from 'domain/jalali';
import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import medicines from '@/assets/reminders/medication.webp';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { Choice } from '@/core/widgets/inputs/Choice';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';
import { OptionSheet } from '@/core/widgets/rows/OptionSheet';
import { SelectRow } from '@/core/widgets/rows/SelectRow';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { SettingsNote } from '@/core/widgets/rows/SettingsNote';
import { StatusLine } from '@/core/widgets/rows/StatusLine';
import { Toggle } from '@/core/widgets/rows/Toggle';
import { Concealed } from '@/platform/Concealed';
import { Picture } from '@/platform/Picture';
import { useReminders } from './remindersStore';
import { type MedicationDraft, useMedicationDraft } from './useMedicationDraft';

export function PillReminderScreen() {
  // The parameter comes from the address and can be anything. Whatever is not exactly
  // `supplement`, also a missing one, opens the page for the pill.
  const { kind } = useLocalSearchParams<{ kind?: string }>();
  // Just the yes or no is selected, not the settings themselves. The key below thus changes when
  // they arrive, from "false" to "true", and not with later changes to them, which would throw
  // away a draft she is working on.
  const isLoaded = useReminders(({ settings }) => settings !== null);
  // Opened by its address, the page is there before what she chose last time: it begins anew then.
  return (
    <MedicationEditor key={String(isLoaded)} slot={kind === 'supplement' ? 'supplement' : 'pill'} />
  );
}

/**
 * `slot` picks the title and the draft. The row for the pack and the note on its break days follow
 * `draft.isPill` instead.
 */
function MedicationEditor({ slot }: { slot: 'pill' | 'supplement' }) {
  const draft = useMedicationDraft(slot);
  const saving = useReminders((state) => state.saving);
  const styles = useThemedStyles(sheet);
  // Renamed because `sheet` is already the function for the styles in this file. `open` is the
  // option sheet to show, if there is one; `draft.open` is the function that asks for one.
  const { values, sheet: open } = draft;
  // A reminder that is on needs at least one day before it can be saved. One that is off can be
  // saved with no day chosen, so an empty week does not keep her from switching it off. The main
  // switch stands outside `Concealed`, or there would be no way to turn the reminder on again once
  // the rest is concealed.
  return (
    <JournalPage
      detail
      title={slot === 'pill' ? 'یادآور قرص' : 'یادآور مکمل'}
      onClose={draft.exit}
      footer={
        <View style={styles.footer}>
          <StatusLine text={draft.notice} />
          <View style={styles.save}>
            <JournalButton
              label="ذخیره یادآور"
              busy={saving}
              disabled={values.enabled && values.days.length === 0}
              onPress={draft.save}
            />
          </View>
        </View>
      }
    >
      <Picture
        source={medicines}
        label="یادآور دارو و مکمل"
        transition={180}
        style={styles.image}
      />
      <MainSwitch draft={draft} />
      <Concealed when={!values.enabled} style={!values.enabled && styles.off}>
        <GroupLabel title="دارو" tone="accent" />
        <SettingsCard>
          <SelectRow
            title="نوع"
            value={values.kind}
            divided={draft.isPill}
            onPress={() => draft.open('kind')}
          />
          {draft.isPill && (
            <SelectRow title="طرح بسته" value={values.pack} onPress={() => draft.open('pack')} />
          )}
        </SettingsCard>
        {draft.isPill && (
          <SettingsNote>
            یادآور در همه روزهای انتخابی می‌آید. روزهای وقفه بسته را خودت در نظر بگیر.
          </SettingsNote>
        )}
        <GroupLabel title="زمان" tone="accent" />
        <SettingsCard>
          <SelectRow title="ساعت یادآور" value={draft.time} onPress={() => draft.open('time')} />
        </SettingsCard>
        <GroupLabel title="روزهای هفته" tone="accent" />
        <Weekdays draft={draft} />
        <SettingsNote>
          کلوا دارو تجویز نمی‌کند. برای مصرف دارو فقط به این یادآور تکیه نکن.
        </SettingsNote>
      </Concealed>
      {open && <OptionSheet {...open} onClose={draft.close} />}
    </JournalPage>
  );
}

function MainSwitch({ draft }: { draft: MedicationDraft }) {
  const styles = useThemedStyles(sheet);
  // The switch shows the draft's value and not one of its own. A press hands over the one field
  // that changes.
  const { enabled } = draft.values;
  return (
    <SettingsCard>
      <View style={styles.main}>
        <View style={styles.texts}>
          <AppText weight="semibold" style={styles.title}>
            یادآور روزانه
          </AppText>
          <AppText style={styles.caption}>{draft.standing}</AppText>
        </View>
        <Toggle
          label="یادآور روزانه"
          value={enabled}
          onChange={(value) => draft.change({ enabled: value })}
        />
      </View>
    </SettingsCard>
  );
}

function Weekdays({ draft }: { draft: MedicationDraft }) {
  const styles = useThemedStyles(sheet);
  // A day is known by its position in `persianWeekdays`: the first letter is 0, and the draft's
  // `days` holds such numbers. Another order of that list would give stored days another meaning.
  // The letters serve as keys and so have to differ from one another. The role is that of a
  // checkbox, since several days can be chosen together.
  return (
    <View style={styles.days}>
      {persianWeekdays.map((letter, day) => {
        const chosen = draft.values.days.includes(day);
        return (
          <Choice
            key={letter}
            role="checkbox"
            label={`روز ${letter}`}
            chosen={chosen}
            onPress={() => draft.toggleDay(day)}
            style={styles.day}
            chosenStyle={styles.chosen}
          >
            <AppText
              weight="semibold"
              maxFontSizeMultiplier={1.3}
              style={[styles.letter, chosen && styles.chosenLetter]}
            >
              {letter}
            </AppText>
          </Choice>
        );
      })}
    </View>
  );
}

/**
 * The picture's height follows from its width: 360 wide, it is 190 high. The seven days need 308
 * across before any gaps; when they have to shrink, `aspectRatio` keeps them as high as they are
 * wide, and the pill radius keeps them round. The letters grow with the system's font size by no
 * more than 1.3, which is set where they are drawn, so that they still fit. `chosen` replaces the
 * border and the background of `day` and leaves its measures alone.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    image: {
      aspectRatio: 1080 / 570,
      marginTop: spacing.md,
      marginHorizontal: spacing.xl,
      borderRadius: radius.lg,
    },
    off: { opacity: 0.42 },
    main: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.lg,
    },
    texts: { flex: 1 },
    title: { ...readingTypography.body, color: colors.home.ink },
    caption: { ...readingTypography.caption, color: colors.home.muted },
    days: {
      flexDirection: 'row-reverse',
      justifyContent: 'space-between',
      marginTop: spacing.md,
      marginHorizontal: spacing.xl,
    },
    day: {
      width: 44,
      aspectRatio: 1,
      // Seven of them are wider than the smallest phones.
      flexShrink: 1,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.pill,
      backgroundColor: colors.home.surface,
    },
    chosen: { borderColor: colors.brand, backgroundColor: colors.brand },
    letter: { ...readingTypography.body, textAlign: 'center', color: colors.home.ink },
    chosenLetter: { color: colors.home.accentInk },
    footer: {
      paddingVertical: spacing.md,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.home.line,
    },
    save: { paddingHorizontal: spacing.xl },
  });
