/*
 * Draws the Google sign-in button and leaves the sign-in itself to its parent.
 */
import { StyleSheet } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { radius } from '@/core/design/tokens';
import { BaseButton } from '@/core/widgets/buttons/BaseButton';
import { GoogleMark } from './GoogleMark';

type Props = { busy: boolean; blocked: boolean; onPress: () => void };

/**
 * The two flags are kept apart: busy means that this sign-in is running, while blocked means that
 * another one is, which disables the button and fades it to 0.45 opacity.
 */
export function GoogleButton({ busy, blocked, onPress }: Props) {
  const { home } = useTheme().colors;
  return (
    <BaseButton
      label="ورود با گوگل"
      busy={busy}
      disabled={blocked}
      icon={<GoogleMark />}
      onPress={onPress}
      ink={home.ink}
      style={[styles.button, { borderColor: home.line }, blocked && styles.blocked]}
      labelStyle={styles.label}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 54,
    // The mark stands on the left.
    flexDirection: 'row',
    gap: 10,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  blocked: { opacity: 0.45 },
  label: { fontSize: 16 },
});
