/*
 * Shows her persona with a note on privacy and, where the community feature is on, links to her
 * places in it. Gaining focus starts a load in the profile store, which writes the profile to the
 * app store. Identity watches both stores, the status in one and the profile in the other, to
 * choose between the card and ProfilePending. The rest of the page does not depend on the load.
 */
import { defaultCommunityProfile } from 'domain/community';
import { router, useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppStore } from '@/core/account/appStore';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { features } from '@/core/features';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { LinkRow } from '@/core/widgets/rows/LinkRow';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { useCommunityProfile } from '../communityProfileStore';
import { IdentityCard } from './IdentityCard';
import { ProfilePending } from './ProfilePending';

/** Her persona the way others see it. */
export function ProfileScreen() {
  const styles = useThemedStyles(sheet);
  useFocusEffect(
    useCallback(() => {
      // Runs on every focus, so coming back from an edit screen refreshes the profile as well. The
      // braces keep the promise from being returned, since a focus effect may return just a
      // cleanup function. The empty dependency list keeps the callback the same; a new one on each
      // render would start the effect again.
      useCommunityProfile.getState().load();
    }, []),
  );
  // features.community decides two things together: whether the links appear, and whether the
  // closing text speaks of moderation or says that the community has not opened yet.
  return (
    <JournalFrame>
      <JournalHeader title="پروفایل گفت‌وگوی امن" />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <Identity />
        <View style={styles.notice}>
          <View style={styles.emblem}>
            <Icon name="shield" size={22} />
          </View>
          <View style={styles.texts}>
            <AppText weight="semibold" style={styles.title}>
              هویت تو ناشناس می‌ماند
            </AppText>
            <AppText style={styles.muted}>
              نام حساب، شماره موبایل و داده سلامتت برای دیگران دیده نمی‌شود.
            </AppText>
          </View>
        </View>
        {features.community && <Places />}
        <AppText style={[styles.muted, styles.closing]}>
          {features.community
            ? 'محتوای گفت‌وگوی امن بازبینی می‌شود، اما صحت پزشکی آن تأیید نمی‌شود.'
            : 'گفت‌وگوی امن هنوز باز نشده. وقتی باز شود، دیگران تو را با همین نام و آواتار می‌بینند.'}
        </AppText>
      </ScrollView>
    </JournalFrame>
  );
}

/**
 * A component of its own, so that a change of status or profile does not render the whole screen
 * again.
 */
function Identity() {
  const profile = useAppStore(({ socialProfile }) => socialProfile);
  const status = useCommunityProfile((state) => state.status);
  // Compares by reference: the profile counts as unknown while the app store holds the default
  // object itself, whatever its fields say.
  const isKnown = profile !== defaultCommunityProfile;
  // A refresh keeps the card on screen instead of flashing a spinner, as long as a profile is
  // held. The first load, the idle state and a failed load all go to ProfilePending, the last even
  // when an older profile is held.
  if (status === 'ready' || (status === 'loading' && isKnown))
    return <IdentityCard profile={profile} />;
  return <ProfilePending />;
}

/**
 * The first row uses dismissTo, which goes back to the community tab if it is already in the
 * stack; push would put another copy on top. The other two open above this screen, so going back
 * returns here.
 */
function Places() {
  return (
    <SettingsCard>
      <LinkRow
        icon="note"
        title="پست‌های من"
        divided
        onPress={() => router.dismissTo('/(app)/(tabs)/community')}
      />
      <LinkRow
        icon="bookmark"
        title="ذخیره‌شده‌ها"
        divided
        onPress={() => router.push('/(app)/bookmarks')}
      />
      <LinkRow icon="community" title="گروه‌ها" onPress={() => router.push('/(app)/groups')} />
    </SettingsCard>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    page: { paddingBottom: spacing.xxl },
    notice: {
      flexDirection: 'row-reverse',
      gap: spacing.md,
      marginTop: spacing.xl,
      marginHorizontal: spacing.xl,
    },
    emblem: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: home.sageSoft,
    },
    texts: { flex: 1 },
    title: { ...readingTypography.body, color: home.ink },
    muted: { ...readingTypography.caption, color: home.muted },
    closing: { marginTop: spacing.xl, marginHorizontal: spacing.xl, textAlign: 'center' },
  });
