/*
 * Lays out the lower edge of a story slide: from top to bottom an optional notice with a retry
 * button, an optional link, a fixed health disclaimer and a row of action buttons. It holds no
 * state of its own, as each press goes straight to a callback from the props. A picture behind it
 * changes only the colours of the link and the disclaimer, and centres the latter.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { LARGEST_SCALE } from './StoryPanel';

/**
 * Pressing retry does not hide the notice; it stays until the caller stops passing it.
 */
export type PlayerNotice = { text: string; retry: () => void };
/**
 * The label is also the React key within the row, so two actions shown together need different
 * labels.
 */
export type PlayerAction = { label: string; primary?: boolean; onPress: () => void };

type Props = {
  overPicture: boolean;
  /**
   * StoryPlayer passes the same object that feeds its upward swipe, so button and swipe open the
   * same thing.
   */
  link?: { label: string; onOpen: () => void };
  notice?: PlayerNotice;
  /**
   * An empty list leaves out the whole row, so no gap is kept for it.
   */
  actions: PlayerAction[];
};

export function StoryFooter({ overPicture, link, notice, actions }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const insets = useSafeAreaInsets();
  // The outer view is box-none and the disclaimer's is none, so a touch on the disclaimer or
  // between the blocks falls through to the tap zones that StoryPlayer lays underneath. Without
  // this the footer would swallow taps meant to change the slide.
  return (
    <View
      pointerEvents="box-none"
      style={[styles.footer, { paddingBottom: insets.bottom + spacing.lg }]}
    >
      {notice && (
        <View style={styles.notice}>
          <AppText style={styles.noticeText}>{notice.text}</AppText>
          <Press onPress={notice.retry} style={styles.retry}>
            <AppText weight="semibold" style={styles.retryLabel}>
              تلاش دوباره
            </AppText>
          </Press>
        </View>
      )}
      {link && (
        <Pressable
          role="button"
          aria-label={link.label}
          accessibilityHint="برای باز کردن، بزن یا به بالا بکش"
          onPress={link.onOpen}
          style={({ pressed }) => [
            styles.link,
            overPicture && styles.linkOverPicture,
            pressed && styles.pressed,
          ]}
        >
          <Icon name="openUp" size={18} color={colors.reading.onCover} />
          <AppText weight="semibold" numberOfLines={1} style={styles.linkLabel}>
            {link.label}
          </AppText>
        </Pressable>
      )}
      <View pointerEvents="none">
        <AppText
          maxFontSizeMultiplier={LARGEST_SCALE}
          style={[styles.safety, overPicture && styles.safetyOverPicture]}
        >
          این مطلب تحلیل ثبت‌ها یا وضعیت سلامت تو نیست. پیش‌بینی‌ها تخمینی‌اند و ابزار جلوگیری از
          بارداری نیستند.
        </AppText>
      </View>
      {actions.length > 0 && (
        <View style={styles.actions}>
          {actions.map(({ label, primary, onPress }) => (
            <Press key={label} onPress={onPress} style={[styles.action, primary && styles.primary]}>
              <AppText
                weight="semibold"
                style={[styles.actionLabel, primary && styles.primaryLabel]}
              >
                {label}
              </AppText>
            </Press>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * Variants such as linkOverPicture and primary come after their base in the style arrays and so
 * win; they carry only what differs. The heights of 44 and 48 are minimums, so larger text can
 * still make a button taller.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    footer: { paddingHorizontal: spacing.xl, gap: spacing.md },
    notice: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      padding: spacing.md,
      borderRadius: radius.md,
      backgroundColor: colors.home.surface,
    },
    noticeText: { ...readingTypography.caption, flex: 1, color: colors.home.ink },
    retry: { minHeight: 44, justifyContent: 'center' },
    retryLabel: { ...readingTypography.caption, color: colors.home.accent },
    link: {
      minHeight: 48,
      maxWidth: '90%',
      alignSelf: 'center',
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.xl,
      borderRadius: radius.pill,
      backgroundColor: colors.reading.cover,
    },
    linkOverPicture: { backgroundColor: colors.overlay },
    linkLabel: { ...readingTypography.body, flexShrink: 1, color: colors.reading.onCover },
    pressed: { opacity: 0.78 },
    safety: { ...readingTypography.caption, color: colors.home.muted },
    safetyOverPicture: { textAlign: 'center', color: colors.reading.mutedOnCover },
    actions: { flexDirection: 'row-reverse', flexWrap: 'wrap', gap: spacing.sm },
    action: {
      minHeight: 48,
      justifyContent: 'center',
      paddingHorizontal: spacing.xl,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.pill,
      backgroundColor: colors.home.surface,
    },
    primary: { borderColor: colors.home.accent, backgroundColor: colors.home.accent },
    actionLabel: { ...readingTypography.body, color: colors.home.ink },
    primaryLabel: { color: colors.home.accentInk },
  });
