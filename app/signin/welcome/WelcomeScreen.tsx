/*
 * Lays out the welcome screen: a backdrop, a swipeable row of slides, the logo on top and a footer
 * with progress and two ways to sign in. useIntroPager owns the scroll position, and the backdrop,
 * the pages and the progress row all read that same shared value, so they move together. The slide
 * list sets the page count for both the pager and the progress row, which have to agree.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { BrandLogo } from '@/core/widgets/brand/BrandLogo';
import { IntroButton } from '@/core/widgets/buttons/IntroButton';
import { Press } from '@/core/widgets/Press';
import { Animated } from '@/platform/motion';
import { LightStatusBar } from '../LightStatusBar';
import { IntroBackdrop } from './IntroBackdrop';
import { IntroPage } from './IntroPage';
import { IntroProgress } from './IntroProgress';
import { introSlides } from './introSlides';
import { useIntroPager } from './useIntroPager';

export function WelcomeScreen() {
  const { intro } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  const { top, bottom } = useSafeAreaInsets();
  // The two sets of props belong on different views: pagerProps on the scroll view, whose ref and
  // scroll events drive scrollX, and touchProps on the view around it, so that a resting finger
  // holds the pages too.
  const { width, scrollX, pagerProps, touchProps } = useIntroPager(introSlides.length);
  const router = useRouter();
  // Both buttons lead here. Replacing the route, rather than pushing, takes this screen out of the
  // history, so going back from the login does not land on it.
  const signIn = () => router.replace('/(auth)/login');
  return (
    <View style={styles.screen}>
      <LightStatusBar throughout />
      <IntroBackdrop scrollX={scrollX} width={width} />
      {/* Mirrored, and each page mirrored back: the first page is the rightmost. */}
      <View style={[styles.pager, styles.mirrored]} {...touchProps}>
        <Animated.ScrollView
          {...pagerProps}
          horizontal
          pagingEnabled
          bounces={false}
          overScrollMode="never"
          showsHorizontalScrollIndicator={false}
        >
          {introSlides.map((slide, page) => (
            <View key={slide.id} style={[styles.page, styles.mirrored]}>
              <IntroPage slide={slide} page={page} scrollX={scrollX} width={width} />
            </View>
          ))}
        </Animated.ScrollView>
      </View>
      <View style={[styles.topBar, { top: top + spacing.sm }]}>
        <BrandLogo ink={intro.textPrimary} />
      </View>
      <View style={[styles.footer, { paddingBottom: bottom + spacing.lg }]}>
        <IntroProgress scrollX={scrollX} count={introSlides.length} width={width} />
        <View style={styles.actions}>
          <IntroButton label="بزن بریم" onPress={signIn} />
          <Press label="ورود به حساب" hitSlop={8} onPress={signIn} style={styles.signIn}>
            <AppText style={styles.question}>حساب داری؟ </AppText>
            <AppText weight="semibold" style={styles.answer}>
              وارد شو
            </AppText>
          </Press>
        </View>
      </View>
    </View>
  );
}

/**
 * The mirrored style works only in pairs: once on the pager to reverse the direction, once on each
 * page to make its text readable again. The top bar floats over the pager and ignores touches, so
 * a swipe that starts on the logo still reaches the pages.
 */
const sheet = ({ intro }: Palette) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: intro.base[2], overflow: 'hidden' },
    pager: { flex: 1 },
    page: { height: '100%' },
    mirrored: { transform: [{ scaleX: -1 }] },
    topBar: {
      position: 'absolute',
      left: spacing.lg,
      right: spacing.lg,
      alignItems: 'flex-end',
      pointerEvents: 'none',
    },
    footer: { gap: spacing.xl, paddingHorizontal: spacing.xl },
    actions: { gap: spacing.xs },
    signIn: {
      minHeight: 44,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'center',
    },
    question: { fontSize: 15, color: intro.textMuted },
    answer: { fontSize: 15, color: intro.textPrimary },
  });
