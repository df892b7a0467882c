/*
 * Shows the installed version, the release on offer with its notes, how the last check went, and
 * the buttons for what to do next. Opening the page forces a check; from then on what it shows
 * follows the update store. The screen hands the release down to the notes and the buttons, while
 * the status reads the store itself. When the update is required, a plain caption takes the
 * header's place and the texts change.
 */
import type { AppRelease } from 'domain/api/releases';
import { useEffect } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { appUpdateDevice } from '@/core/backend/appDevice';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { BrandIcon } from '@/core/widgets/brand/BrandIcon';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { offeredRelease, useAppUpdate } from './appUpdateStore';
import { UpdateActions } from './UpdateActions';

const heading = 'به‌روزرسانی کلوا';

/** What is installed and what there is to install. `required` leaves no way around it. */
export function AppUpdateScreen({ required = false }: { required?: boolean }) {
  const styles = useThemedStyles(sheet);
  // The selector gives null for a verdict other than optional or required, even if that answer
  // carries a release. It returns the object from the snapshot itself, so this part is drawn again
  // for a new release and not for each change of `busy`.
  const release = useAppUpdate(offeredRelease);
  // Forced, because the quarter of an hour between checks would otherwise leave an old answer on
  // the page. The action is taken from `getState`, so the effect depends on nothing and runs once
  // for a mounted page. Its promise can be dropped, since a failed check ends as a sentence in the
  // store.
  useEffect(() => {
    useAppUpdate.getState().check(true);
  }, []);

  return (
    <JournalFrame>
      {required ? (
        <AppText style={styles.caption}>{heading}</AppText>
      ) : (
        <JournalHeader title={heading} />
      )}
      <ScrollView contentContainerStyle={[styles.content, required && styles.roomy]}>
        <View style={styles.hero}>
          <BrandIcon size={80} />
          <AppText role="heading" weight="bold" style={styles.title}>
            {required ? 'برای ادامه،\nکلوا را به‌روز کن' : (release?.title ?? 'نسخه کلوا')}
          </AppText>
          <AppText style={styles.description}>
            {required
              ? 'این نسخه دیگر پشتیبانی نمی‌شود.\nنسخه تازه را دریافت کن.'
              : installedVersion()}
          </AppText>
        </View>
        {release && <ReleaseNotes release={release} />}
        <CheckStatus />
        <UpdateActions release={release} required={required} />
      </ScrollView>
    </JournalFrame>
  );
}

/**
 * Version 1.0.0 with build 57 gives both, the build in brackets. A build of null leaves the
 * brackets out, and a missing version is replaced by a word for "unknown".
 */
function installedVersion() {
  const { version, build } = appUpdateDevice;
  return `نسخه نصب‌شده: ${version ?? 'نامشخص'}${build === null ? '' : ` (ساخت ${build})`}`;
}

function ReleaseNotes({ release }: { release: AppRelease }) {
  const styles = useThemedStyles(sheet);
  // Blank lines are dropped, so "a", an empty line and "b" become two paragraphs. `trim` serves
  // the test alone; a line that stays keeps its own spaces.
  const lines = release.notes.split(/\r?\n/).filter((line) => line.trim());
  return (
    <JournalCard>
      <AppText weight="semibold" style={styles.notesHeading}>
        {`تغییرات نسخه ${release.version}`}
      </AppText>
      {lines.map((line, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines of one text never change places
        <AppText key={position} style={styles.note}>
          {line}
        </AppText>
      ))}
    </JournalCard>
  );
}

/** How the last look for a release ended, as far as no release says it. */
function CheckStatus() {
  const styles = useThemedStyles(sheet);
  const { colors } = useTheme();
  const { snapshot, busy, error, openError } = useAppUpdate();
  // Both can be set, as when the support page fails to open after a failed check. One sentence is
  // shown then, and the one about opening goes first.
  const failure = openError ?? error;
  // The spinner is left out while a release is known, which stays in view during another check. A
  // failed check empties the snapshot, so without `!error` the page would claim that there is
  // nothing new.
  return (
    <>
      {busy && !snapshot?.release && (
        <ActivityIndicator
          color={colors.home.accent}
          accessibilityLabel="در حال بررسی نسخه"
          style={styles.status}
        />
      )}
      <View aria-live="polite">
        {!busy && !error && !offeredRelease({ snapshot }) && (
          <AppText style={styles.status}>
            {snapshot?.status === 'unavailable'
              ? 'بررسی نسخه در این محیط در دسترس نیست.'
              : 'نسخه تازه‌ای برای این نصب ارائه نشده است.'}
          </AppText>
        )}
      </View>
      {failure && (
        <AppText role="alert" style={[styles.status, styles.failure]}>
          {failure}
        </AppText>
      )}
    </>
  );
}

/**
 * `flexGrow` lets the content fill a tall screen, which gives the automatic margin above the
 * buttons room to push them to the bottom. `roomy` follows `content` in the list of styles, so its
 * larger top padding wins.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    caption: {
      ...readingTypography.caption,
      marginTop: spacing.lg,
      textAlign: 'center',
      color: colors.home.muted,
    },
    content: { flexGrow: 1, paddingTop: spacing.xxl, paddingBottom: spacing.xl },
    roomy: { paddingTop: spacing.xxxl * 2 },
    hero: {
      alignItems: 'center',
      gap: spacing.md,
      marginBottom: spacing.lg,
      paddingHorizontal: spacing.xl,
    },
    title: { ...readingTypography.title, textAlign: 'center', color: colors.home.ink },
    description: { ...readingTypography.body, textAlign: 'center', color: colors.home.muted },
    notesHeading: {
      ...readingTypography.body,
      marginBottom: spacing.xs,
      color: colors.home.ink,
    },
    note: { ...readingTypography.body, color: colors.home.muted },
    status: {
      ...readingTypography.body,
      marginTop: spacing.lg,
      paddingHorizontal: spacing.xl,
      textAlign: 'center',
      color: colors.home.muted,
    },
    failure: { color: colors.danger },
  });
