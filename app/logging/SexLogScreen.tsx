import { formatJalali } from 'domain/jalali';
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useRef } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { features } from '@/core/features';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { AppText } from '@/core/widgets/AppText';
import { holdInside } from '@/platform/holdInside';
import { Animated } from '@/platform/motion';
import { useReducedMotion } from '@/platform/reducedMotion';
import { FailedDay } from './FailedDay';
import { LabelChips } from './kit/LabelChips';
import { LoggerCard } from './kit/LoggerCard';
import { LoggerHeader } from './kit/LoggerHeader';
import { LoggerFooter } from './LoggerFooter';
import { useDailyDrafts } from './useDailyDrafts';
import { sexLogLabels, toggleLabel } from './vocabulary';

/** Lies over the screen that opened it. */
export function SexLogScreen() {
  const params = useLocalSearchParams<{ date?: string }>();
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const insets = useSafeAreaInsets();
  const still = useReducedMotion();
  const layer = useRef<View>(null);
  useEffect(() => holdInside(layer.current), []);
  const days = useDailyDrafts(params.date);
  const { date, today, entry, loading, error, saving, update } = days;

  const toggle = (label: string) =>
    update(({ symptoms }) => ({ symptoms: toggleLabel(symptoms, label) }));
  const save = async () => {
    if (await days.save()) leaveScreen();
  };

  return (
    <View ref={layer} style={styles.layer}>
      <Pressable
        role="button"
        aria-label="بستن"
        tabIndex={-1}
        onPress={days.close}
        style={styles.outside}
      />
      <Animated.View
        role="dialog"
        aria-modal
        aria-label="رابطه و میل جنسی"
        style={[styles.panel, { paddingBottom: insets.bottom + spacing.md }, !still && rise]}
      >
        <View style={styles.grabber} />
        <LoggerHeader
          title={formatJalali(days.day, 'd MMMM')}
          subtitle="ثبت خصوصی"
          onClose={days.close}
          onPrev={() => days.moveDay(-1)}
          onNext={date < today ? () => days.moveDay(1) : undefined}
        />
        <ScrollView
          showsVerticalScrollIndicator={false}
          style={styles.body}
          contentContainerStyle={styles.content}
        >
          {error && (loading || days.signedOut) && <FailedDay error={error} onRetry={days.retry} />}
          {error && !loading && !days.signedOut && (
            <AppText role="alert" style={styles.error}>
              {error}
            </AppText>
          )}
          <View style={loading && styles.waiting}>
            <LoggerCard title="رابطه و میل جنسی">
              <LabelChips
                labels={sexLogLabels}
                icon="relationship"
                tint="sex"
                logged={entry.symptoms}
                onToggle={toggle}
              />
            </LoggerCard>
          </View>
          {loading && !error && (
            // Over the chips, which would else move under her finger when the day is there.
            <ActivityIndicator
              accessibilityLabel="دریافت ثبت‌ها"
              color={colors.home.accent}
              style={styles.spinner}
            />
          )}
          <AppText style={styles.privacy}>
            {features.partner
              ? 'ثبت‌ها در حساب شخصی تو ذخیره می‌شوند. این اطلاعات با همراه به اشتراک نمی‌روند.'
              : 'ثبت‌ها در حساب شخصی تو ذخیره می‌شوند.'}
          </AppText>
        </ScrollView>
        <LoggerFooter saving={saving} disabled={loading} onSave={save} onCancel={days.close} />
      </Animated.View>
    </View>
  );
}

const rise = {
  animationName: {
    from: { transform: [{ translateY: '100%' }] },
    to: { transform: [{ translateY: '0%' }] },
  },
  animationDuration: 280,
  animationTimingFunction: 'ease-out',
} as const;

const sheet = (colors: Palette) =>
  StyleSheet.create({
    layer: { flex: 1, justifyContent: 'flex-end', backgroundColor: colors.scrim },
    outside: { flex: 1 },
    panel: {
      width: '100%',
      maxWidth: 560,
      maxHeight: '78%',
      alignSelf: 'center',
      paddingTop: spacing.md,
      paddingHorizontal: spacing.lg,
      borderTopLeftRadius: radius.xl,
      borderTopRightRadius: radius.xl,
      backgroundColor: colors.home.background,
    },
    grabber: {
      width: 46,
      height: 5,
      alignSelf: 'center',
      borderRadius: radius.pill,
      backgroundColor: colors.grabber,
    },
    body: { flexShrink: 1 },
    content: { gap: spacing.md, paddingBottom: spacing.sm },
    waiting: { opacity: 0.5 },
    spinner: { position: 'absolute', top: spacing.xl, left: spacing.xl },
    error: { ...readingTypography.body, textAlign: 'center', color: colors.danger },
    privacy: { ...readingTypography.caption, textAlign: 'center', color: colors.home.muted },
  });
