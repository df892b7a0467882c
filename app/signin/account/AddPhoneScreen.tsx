/*
 * Adds a phone number to the account in two steps on one page: the number, then the code sent to
 * it. One `linking` object holds the progress and is handed to whichever step is drawn. The
 * account decides whether there are steps at all: once it lists a phone identity, a fixed sentence
 * takes their place.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAccountStore } from '@/core/account/accountStore';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { report } from '@/core/loading/report';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { StatusLine } from '@/core/widgets/rows/StatusLine';
import { LinkCodeStep } from './LinkCodeStep';
import { LinkPhoneStep } from './LinkPhoneStep';
import { usePhoneLinking } from './usePhoneLinking';

export function AddPhoneScreen() {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const account = useAccountStore((state) => state.account);
  // Called here and not within the steps: each step unmounts when the other takes over, and its
  // state would go with it.
  const linking = usePhoneLinking();
  // Undefined while no account is there, which counts as not linked, so the steps are drawn until
  // an account with a phone arrives.
  const linked = account?.identities.some(({ provider }) => provider === 'phone');

  useEffect(() => {
    // The account may have gained a number since it was last loaded. A failure is only reported
    // and leaves the page standing.
    useAccountStore.getState().load().catch(report);
  }, []);

  return (
    <JournalPage title="افزودن شماره موبایل" footer={<StatusLine text={linking.message} />}>
      <View style={styles.badge}>
        <Icon name="phone" variant="twotone" size={26} color={colors.home.accent} />
      </View>
      <JournalCard>
        {linked ? (
          <AppText style={styles.text}>شماره موبایل روی حسابت ثبت است و تغییر نمی‌کند.</AppText>
        ) : linking.step === 'phone' ? (
          <LinkPhoneStep linking={linking} />
        ) : (
          <LinkCodeStep linking={linking} />
        )}
      </JournalCard>
    </JournalPage>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    badge: {
      width: 56,
      height: 56,
      margin: spacing.xl,
      marginBottom: 0,
      alignSelf: 'flex-end',
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.md,
      backgroundColor: colors.home.accentSoft,
    },
    text: { ...readingTypography.body, color: colors.home.ink },
  });
