/*
 * Shows her reminder choices and passes each change on to the reminders store. The outer screen
 * handles reading: it starts the load, refreshes the notification permission on focus, and shows
 * the page, an error with a retry, or a waiting notice. Once settings exist, the inner page joins
 * them with her mode, the cycle forecast and the pregnancy date, and hands these to the timed
 * groups. Changes go back through one wrapped apply, which also ticks off a guide task after a
 * successful save. The scheduling itself happens elsewhere, from the saved settings.
 */
import { pregnancyAnchor } from 'domain/cycle/pregnancy';
import { useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback, useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useAccountStore } from '@/core/account/accountStore';
import { useAppStore } from '@/core/account/appStore';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { report } from '@/core/loading/report';
import { useAction } from '@/core/loading/useAction';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { JournalNotice } from '@/core/widgets/journal/JournalNotice';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';
import { LinkGroup } from '@/core/widgets/rows/LinkGroup';
import { LinkRow } from '@/core/widgets/rows/LinkRow';
import { PersonalHero } from '@/core/widgets/rows/PersonalHero';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { StatusLine } from '@/core/widgets/rows/StatusLine';
import { SwitchRow } from '@/core/widgets/rows/SwitchRow';
import { useCycle } from '@/cycle/data/useCycle';
import { markGuideTask } from '@/guide/guideStore';
import { HelpHint } from '@/guide/HelpHint';
import { canRing } from '@/platform/localNotifications';
import { openAppSettings, openExactAlarmSettings } from '@/platform/systemSettings';
import { phoneOnlyMessage } from './refusal';
import { medicationSummary, timedGroups } from './reminderRows';
import type { ReminderSettings } from './reminderSettings';
import { useReminders } from './remindersStore';
import { TimedReminders } from './TimedReminders';
import { useReminderChange } from './useReminderChange';

export function RemindersScreen() {
  const styles = useThemedStyles(sheet);
  // Settings stay empty until the first load succeeds; the choice of what to draw below rests on
  // that.
  const { settings, status, error, load, refreshPermission } = useReminders();
  // The store is shared, so the load may already have been started outside this screen; 'idle'
  // keeps it from being started here again. A failed load has status 'error', which this effect
  // leaves alone: trying again is up to the button, so a lasting failure can't loop.
  useEffect(() => {
    if (status === 'idle') load();
  }, [status, load]);
  // Focus covers coming back from another screen of the app. A return from the phone's settings
  // leaves the navigation focus as it was; ReminderSync's foreground listener refreshes the
  // permission then. The callback is memoized because a new one on each render would run the
  // effect again each time.
  useFocusEffect(
    useCallback(() => {
      // Kept in a block body: a focus effect may return a cleanup function, and a promise is not
      // one.
      refreshPermission().catch(report);
    }, [refreshPermission]),
  );
  // Settings are looked at before the status, so an error that comes after a good load doesn't
  // take the page away; the inner page shows it in its status line.
  return (
    <JournalFrame>
      <JournalHeader title="یادآورها" actions={<HelpHint id="reminders" />} />
      {settings ? (
        <Reminders settings={settings} />
      ) : status === 'error' ? (
        <JournalCard>
          <AppText style={[styles.text, styles.problem]}>{error}</AppText>
          <JournalButton label="تلاش دوباره" onPress={load} />
        </JournalCard>
      ) : (
        <JournalNotice>در حال خواندن یادآورها…</JournalNotice>
      )}
    </JournalFrame>
  );
}

/**
 * Split off so that settings can't be missing in here, which spares each row a check.
 */
function Reminders({ settings }: { settings: ReminderSettings }) {
  // A link may name one group to show. Without a name the medication links appear too; with one,
  // they appear for 'medication' alone.
  const { group } = useLocalSearchParams<{ group?: string }>();
  const styles = useThemedStyles(sheet);
  const mode = useAppStore(({ experience }) => experience);
  const { permission, saving, error, unplanned } = useReminders();
  // Undefined until the cycle is read. The groups then get no dates at all, which they treat as
  // "not known yet" and not as "no date".
  const forecast = useCycle().data?.prediction;
  // Reaches the rows merged into the forecast, so it too is held back until there is one.
  const pregnancyStart = useAccountStore(({ account }) => pregnancyAnchor(account?.context));
  // Decides just the sentence about estimates at the foot of the page. While the forecast is still
  // unread the sentence shows, unless she is in pregnancy mode.
  const followsCycle = mode !== 'pregnancy' && forecast?.forecastStatus !== 'suspended';
  const { notice, apply: save } = useReminderChange();
  // Has the same signature as the hook's apply, so TimedReminders can take it in its place. The
  // result is passed on, and a change that wasn't saved leaves the guide task open.
  const apply: typeof save = async (change) => {
    const saved = await save(change);
    if (saved) markGuideTask('set-reminder');
    return saved;
  };
  // The permission card waits for 'denied': with 'undetermined' the phone can still ask her, so
  // there is nothing to mend in its settings. Where the platform can't ring, both warning cards
  // and the exact-timing link give way to one message. The status line sits outside the scroll
  // view, so it stays in sight wherever she has scrolled, and a notice takes precedence over the
  // store's error.
  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false}>
        <PersonalHero
          eyebrow="روی همین گوشی"
          title="یادآورها را تنظیم کن"
          description="اعلان‌ها روی همین دستگاه زمان‌بندی می‌شوند و به سرور فرستاده نمی‌شوند."
          icon="bell"
        />
        {!canRing && (
          <JournalCard>
            <AppText style={styles.text}>{phoneOnlyMessage}</AppText>
          </JournalCard>
        )}
        {canRing && permission === 'denied' && <PermissionCard />}
        {canRing && unplanned && <UnplannedCard />}
        {timedGroups(mode, group).map((timed) => (
          <TimedReminders
            key={timed.title}
            group={timed}
            dates={forecast && { ...forecast, pregnancyStart }}
            settings={settings}
            apply={apply}
          />
        ))}
        {(!group || group === 'medication') && (
          <LinkGroup
            title="دارو و مکمل"
            links={[
              {
                icon: 'care',
                title: 'یادآور قرص',
                subtitle: medicationSummary(settings.pill),
                href: '/(app)/pill-reminder',
              },
              {
                icon: 'otherPhase',
                title: 'یادآور مکمل',
                subtitle: medicationSummary(settings.supplement),
                href: '/(app)/pill-reminder?kind=supplement',
              },
            ]}
          />
        )}
        <GroupLabel title="حریم خصوصی" />
        <SettingsCard>
          <SwitchRow
            icon="hidden"
            title="متن محرمانه"
            subtitle={
              settings.discreet
                ? 'متن همهٔ یادآورها «یادآورت رسید؛ به کلوا سر بزن.» است؛ موضوع یادآور نشان داده نمی‌شود.'
                : 'هر یادآور موضوعش را می‌گوید، مثلاً پریود یا قرص.'
            }
            value={settings.discreet}
            disabled={saving}
            onChange={(discreet) => apply((current) => ({ ...current, discreet }))}
          />
        </SettingsCard>
        {canRing && (
          <>
            <GroupLabel title="زمان‌بندی" />
            <SettingsCard>
              <LinkRow
                icon="clock"
                title="زمان‌بندی دقیق"
                subtitle="برای رسیدن یادآورها به ساعت انتخاب‌شده، در تنظیمات بازشده «کلوا» را فعال کن."
                onPress={openExactAlarmSettings}
              />
            </SettingsCard>
          </>
        )}
        <JournalNotice>
          {followsCycle &&
            'یادآورهای چرخه بر اساس تخمین ساخته می‌شوند و با ثبت‌های تازه جابه‌جا می‌شوند. '}
          برای مصرف دارو فقط به این یادآور تکیه نکن.
        </JournalNotice>
      </ScrollView>
      <StatusLine text={notice || error || undefined} />
    </>
  );
}

/**
 * Leads to the phone's settings because the app won't ask again after a refusal: requestPermission
 * returns a known 'denied' as it is.
 */
function PermissionCard() {
  const styles = useThemedStyles(sheet);
  return (
    <JournalCard>
      <AppText style={[styles.text, styles.problem]}>
        اجازه اعلان برای کلوا خاموش است. از تنظیمات گوشی روشنش کن.
      </AppText>
      <JournalButton secondary label="باز کردن تنظیمات" onPress={openAppSettings} />
    </JournalCard>
  );
}

function UnplannedCard() {
  const styles = useThemedStyles(sheet);
  // Selects the function alone, so other changes in the store don't redraw this card.
  const sync = useReminders((state) => state.sync);
  const { busy, run } = useAction();
  return (
    <JournalCard>
      <AppText role="alert" style={[styles.text, styles.problem]}>
        یادآورها روی این گوشی به‌روز نشدند و شاید به‌موقع زنگ نزنند.
      </AppText>
      <JournalButton secondary label="تلاش دوباره" busy={busy} onPress={() => run(sync)} />
    </JournalCard>
  );
}

/**
 * `problem` adds just the gap above a button and has no colour or type of its own, so it is used
 * together with `text`.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    text: { ...readingTypography.body, color: home.ink },
    problem: { marginBottom: spacing.md },
  });
