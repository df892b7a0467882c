/*
 * Draws the upper part of the login page: the brand mark within three rings, a tagline and a line
 * of greeting. The greeting depends on one flag in the app store, and the top padding follows the
 * safe area so that the status bar covers nothing.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppStore } from '@/core/account/appStore';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { BrandMark } from '@/core/widgets/brand/BrandMark';

export function LoginHero() {
  const styles = useThemedStyles(sheet);
  const insets = useSafeAreaInsets();
  // Selecting this one field keeps other changes in the store from rendering the hero again.
  const isAwaited = useAppStore((state) => state.isAwaited);
  return (
    <View style={[styles.hero, { paddingTop: insets.top + spacing.xl }]}>
      <View style={styles.rings}>
        <View style={[styles.ring, styles.outer]} />
        <View style={[styles.ring, styles.middle]} />
        <View style={[styles.ring, styles.inner]} />
        <BrandMark size={132} />
      </View>
      <AppText weight="bold" style={styles.tagline}>
        همراه چرخه سلامت تو
      </AppText>
      <AppText style={styles.line}>
        {isAwaited ? 'خوش برگشتی! دوباره وارد شو.' : 'برای ادامه، وارد حسابت شو.'}
      </AppText>
    </View>
  );
}

/**
 * Half the diameter as radius makes the square a circle: 260 gives 130.
 */
const ring = (diameter: number, borderColor: string) => ({
  width: diameter,
  height: diameter,
  borderRadius: diameter / 2,
  borderColor,
});

/**
 * The rings are positioned absolutely and centred by their box, so they take no room. The outer
 * one, 260 high in a box of 196, stands out by 32 at the top and bottom, which is just what the
 * margin below makes up for. Change these three numbers together.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    hero: {
      flexGrow: 1,
      minHeight: 220,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.xl,
      paddingBottom: spacing.xl,
      overflow: 'hidden',
    },
    rings: {
      width: 260,
      height: 196,
      // The outer ring ends above the words.
      marginBottom: 32,
      alignItems: 'center',
      justifyContent: 'center',
    },
    ring: { position: 'absolute', borderWidth: StyleSheet.hairlineWidth },
    outer: ring(260, colors.loginHero.ringOuter),
    middle: ring(198, colors.loginHero.ringMid),
    inner: ring(140, colors.loginHero.ringInner),
    tagline: { fontSize: 20, lineHeight: 34, textAlign: 'center', color: colors.loginHero.ink },
    line: { fontSize: 14, lineHeight: 26, textAlign: 'center', color: colors.loginHero.muted },
  });
