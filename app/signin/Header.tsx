/*
 * Lays out a back button, a centred title with an optional subtitle, and an optional action in one
 * reversed row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { AppText } from '@/core/widgets/AppText';
import { BackButton } from '@/core/widgets/buttons/BackButton';

/**
 * An empty subtitle counts as none. The choice of `null` for it keeps a bare empty string out of
 * the View, where React Native allows no loose text.
 */
type Props = { title: string; subtitle?: string; back?: boolean; action?: ReactNode };

/** The header of the pages before sign-in. */
export function Header({ title, subtitle, back = false, action }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.header}>
      <View style={styles.slot}>{back && <BackButton iconSize={24} onPress={leave} />}</View>
      <View style={styles.titles}>
        <AppText role="heading" weight="bold" style={styles.title}>
          {title}
        </AppText>
        {subtitle ? <AppText style={styles.subtitle}>{subtitle}</AppText> : null}
      </View>
      <View style={styles.slot}>{action}</View>
    </View>
  );
}

/**
 * Defined outside the component, as it needs nothing from the props. Header reads it only when it
 * renders, after the module has been evaluated.
 */
const leave = () => leaveScreen('/(auth)/login');

/**
 * Both slots are drawn even when empty and are equally wide, so the title stays centred whether or
 * not there is a button beside it.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    header: { minHeight: 68, flexDirection: 'row-reverse', alignItems: 'center' },
    slot: { width: 44, alignItems: 'center' },
    titles: { flex: 1 },
    title: { fontSize: 21, lineHeight: 34, textAlign: 'center' },
    subtitle: { fontSize: 14, lineHeight: 24, textAlign: 'center', color: colors.muted },
  });
