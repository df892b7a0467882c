import { ActivityIndicator, StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { radius } from '@/core/tokens';
import { GoogleMark } from './GoogleMark';

type Props = { busy: boolean; blocked: boolean; onPress: () => void };

export function GoogleButton({ busy, blocked, onPress }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <Press
      label="ورود با گوگل"
      busy={busy}
      disabled={blocked}
      onPress={onPress}
      style={[styles.button, blocked && styles.blocked]}
    >
      {busy ? (
        <ActivityIndicator color={colors.home.ink} />
      ) : (
        <>
          <AppText weight="semibold" style={styles.label}>
            ورود با گوگل
          </AppText>
          <GoogleMark />
        </>
      )}
    </Press>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    button: {
      minHeight: 54,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 10,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.pill,
    },
    label: { fontSize: 16, color: colors.home.ink },
    blocked: { opacity: 0.45 },
  });
