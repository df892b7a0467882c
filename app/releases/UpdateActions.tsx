/*
 * Draws the buttons of the update page and passes their presses on to the update store. With a
 * release the first one opens its page; without one, and if no update is required, a search for
 * corrections of the code is offered instead. Checking again and asking for help are there in
 * either case. Progress and results come back through the store, so nothing is remembered here.
 */
import type { AppRelease } from 'domain/api/releases';
import type { ReleaseChannel } from 'domain/releaseChannels';
import { StyleSheet, View } from 'react-native';
import { appUpdateDevice } from '@/core/backend/appDevice';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { Press } from '@/core/widgets/Press';
import { useAppUpdate } from './appUpdateStore';

/**
 * The `Record` asks for a label for every channel, so a new one does not compile without it. The
 * label is chosen by the channel of this install.
 */
const openLabels: Record<ReleaseChannel, string> = {
  direct: 'دریافت نسخه جدید',
  'google-play': 'به‌روزرسانی از گوگل‌پلی',
  'cafe-bazaar': 'به‌روزرسانی از کافه‌بازار',
  myket: 'به‌روزرسانی از مایکت',
};

/** How a look for a correction of the app's code ended. */
const otaResults = {
  downloaded: 'اصلاحات دریافت شد و با اجرای بعدی برنامه اعمال می‌شود.',
  current: 'اصلاح تازه‌ای در دسترس نیست.',
  unavailable: 'دریافت اصلاحات در این نسخه فعال نیست.',
  error: 'دریافت اصلاحات انجام نشد. دوباره تلاش کن.',
};

/**
 * Without a release there is nothing to open, be it null or undefined. `required` can still be
 * true then, for instance after a failed check, and leaves just the second check and the help.
 */
type Props = { release: AppRelease | null | undefined; required: boolean };

export function UpdateActions({ release, required }: Props) {
  const styles = useThemedStyles(sheet);
  const { opening, openError, busy, open, check, support } = useAppUpdate();
  return (
    <View style={styles.actions}>
      {release && (
        <>
          <JournalButton
            label={openError ? 'تلاش دوباره' : openLabels[appUpdateDevice.channel]}
            busy={opening}
            onPress={open}
          />
          <AppText style={styles.caption}>پس از نصب نسخه جدید، به کلوا برگرد.</AppText>
        </>
      )}
      <JournalButton secondary label="بررسی دوباره نسخه" busy={busy} onPress={() => check(true)} />
      {!required && !release && <CodeCorrection />}
      <Press role="link" onPress={support} style={styles.help}>
        <AppText style={styles.helpText}>برای به‌روزرسانی کمک می‌خواهی؟</AppText>
      </Press>
    </View>
  );
}

/**
 * The states `idle` and `checking` have no sentence in `otaResults`. Ruling them out before the
 * lookup is also what lets the types accept `ota` as a key.
 */
function CodeCorrection() {
  const styles = useThemedStyles(sheet);
  const { ota, checkOta } = useAppUpdate();
  return (
    <>
      <JournalButton
        secondary
        label="بررسی اصلاحات برنامه"
        busy={ota === 'checking'}
        onPress={checkOta}
      />
      <View aria-live="polite">
        {ota !== 'idle' && ota !== 'checking' && (
          <AppText style={styles.caption}>{otaResults[ota]}</AppText>
        )}
      </View>
    </>
  );
}

/**
 * The automatic margin takes up the free height above the buttons. Once the notes fill the screen
 * it shrinks to nothing, and the top padding keeps the distance.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    actions: {
      gap: spacing.sm,
      marginTop: 'auto',
      paddingTop: spacing.xxl,
      paddingHorizontal: spacing.xl,
    },
    caption: {
      ...readingTypography.caption,
      marginBottom: spacing.sm,
      textAlign: 'center',
      color: colors.home.muted,
    },
    help: { minHeight: 48, justifyContent: 'center' },
    helpText: {
      ...readingTypography.card,
      textAlign: 'center',
      textDecorationLine: 'underline',
      color: colors.home.muted,
    },
  });
