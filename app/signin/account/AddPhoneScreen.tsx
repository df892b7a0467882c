import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { useAccountStore } from '@/core/accountStore';
import { Icon } from '@/core/icons';
import { JournalCard } from '@/core/journal/JournalCard';
import { JournalPage } from '@/core/journal/JournalPage';
import type { Palette } from '@/core/palettes';
import { report } from '@/core/report';
import { StatusLine } from '@/core/rows/StatusLine';
import { useTheme, useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';
import { LinkCodeStep } from './LinkCodeStep';
import { LinkPhoneStep } from './LinkPhoneStep';
import { usePhoneLinking } from './usePhoneLinking';

export function AddPhoneScreen() {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const account = useAccountStore((state) => state.account);
  const linking = usePhoneLinking();
  const linked = account?.identities.some(({ provider }) => provider === 'phone');

  useEffect(() => {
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
