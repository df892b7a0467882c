/*
 * Shows the phone number and the Google account as ways to sign in, each with its contact or a
 * button to add it. The phone is added on a page of its own, Google right here through
 * useGoogleLinking. Which buttons appear follows from `identities` alone, so a row changes when
 * the parent passes a newer account. How the linking ended is told through `onNotice`.
 */
import type { Account } from 'domain/api/account';
import { readableIranPhone } from 'domain/phone';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { accountError } from '@/core/account/accountError';
import { useAccountStore } from '@/core/account/accountStore';
import { authRepository } from '@/core/backend/session';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { report } from '@/core/loading/report';
import { useAction } from '@/core/loading/useAction';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { Icon, type IconName } from '@/core/widgets/icons';
import { JournalCard } from '@/core/widgets/journal/JournalCard';

type Props = { identities: Account['identities']; onNotice: (notice: string) => void };

export function SignInMethods({ identities, onNotice }: Props) {
  const styles = useThemedStyles(sheet);
  // The store's `busy` covers any write to the account, such as saving the name, while
  // `google.busy` also spans the time spent getting the token. The phone button waits for both.
  const busy = useAccountStore((state) => state.busy);
  const google = useGoogleLinking(onNotice);
  // Undefined when the account has no such identity, which is what brings up the button to add
  // one.
  const identity = (provider: 'phone' | 'google') =>
    identities.find((other) => other.provider === provider);
  // An identity whose contact cannot be made readable still gets a fixed word as its value.
  // Without it the row would say that nothing was added, though the button is gone.
  const phone = identity('phone');
  const googleAccount = identity('google');
  return (
    <JournalCard>
      <AppText weight="bold" role="heading" style={styles.heading}>
        روش‌های ورود
      </AppText>
      <AppText style={styles.hint}>
        هر روش را فقط یک بار می‌شود اضافه کرد. بعد از افزودن، تغییر یا حذفش ممکن نیست.
      </AppText>
      <Method
        icon="phone"
        name="شماره موبایل"
        value={phone && (readableIranPhone(phone.contact) ?? 'ثبت شده')}
      />
      {!phone && (
        <JournalButton
          label="افزودن شماره موبایل"
          secondary
          disabled={busy || google.busy}
          onPress={() => router.push('/(app)/add-phone')}
        />
      )}
      <Method
        icon="account"
        name="حساب گوگل"
        value={googleAccount && (googleAccount.contact ?? 'ثبت شده')}
      />
      {!googleAccount && (
        <JournalButton
          label="افزودن حساب گوگل"
          secondary
          busy={google.busy}
          disabled={busy}
          onPress={google.link}
        />
      )}
    </JournalCard>
  );
}

/**
 * Runs the linking as one action: get a token from Google, write it to the account, tell the
 * result. Failures are caught within the action, so they end as a notice and do not reach `run`.
 */
function useGoogleLinking(onNotice: (notice: string) => void) {
  const { busy, run } = useAction();
  const link = () =>
    run(async () => {
      // Takes away the outcome of an earlier attempt, which would otherwise stand there while this
      // one runs.
      onNotice('');
      try {
        const idToken = await authRepository.googleTokenForLinking();
        // Without a token there is nothing to link: the attempt ends quietly, with neither a
        // notice nor an error.
        if (!idToken) return;
        await useAccountStore.getState().write((repository) => repository.linkGoogle({ idToken }));
        onNotice('حساب گوگل به حسابت اضافه شد.');
      } catch (failure) {
        report(failure);
        // Told from here because getting the token happens outside the store's `write`, so a
        // failure there would not come from the store.
        onNotice(accountError(failure));
      }
    });
  return { busy, link };
}

/**
 * The value decides the whole row: without one it says that the method is not added yet and leaves
 * out the mark for a linked one.
 */
function Method({ icon, name, value }: { icon: IconName; name: string; value?: string }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.method}>
      <Icon name={icon} size={24} color={colors.home.ink} />
      <View style={styles.texts}>
        <AppText weight="semibold" style={styles.name}>
          {name}
        </AppText>
        <AppText style={styles.hint}>{value ?? 'هنوز اضافه نشده'}</AppText>
      </View>
      {value && <Icon name="linked" variant="filled" size={22} color={colors.home.sageInk} />}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    heading: { ...readingTypography.heading, color: colors.home.ink },
    hint: { ...readingTypography.caption, color: colors.home.muted },
    method: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      marginVertical: spacing.md,
    },
    texts: { flex: 1 },
    name: { ...readingTypography.body, color: colors.home.ink },
  });
