/*
 * Edits the display name, the tags and the background of her profile in one form. The three are
 * local drafts seeded from the app store, and the button in the footer submits them together
 * through useSaveProfile, which goes back after a successful save. The avatar is shown here but
 * changed on a screen of its own, so it is not part of what this form sends. ProfileForm holds the
 * editor back until the profile is known.
 */
import { communityProfileLimits as limits } from 'domain/community';
import { toUiDigits } from 'domain/digits';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppStore } from '@/core/account/appStore';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { TextField } from '@/core/widgets/inputs/TextField';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { SettingsNote } from '@/core/widgets/rows/SettingsNote';
import { useKeyboardInset } from '@/platform/keyboard';
import { PictureCells } from './PictureCells';
import { ProfileForm } from './ProfileForm';
import { useSaveProfile } from './useSaveProfile';

/**
 * One fixed slot for each tag the limits allow, numbered from 0; the slot number serves as both
 * state index and React key.
 */
const tagSlots = Array.from({ length: limits.tags }, (_, slot) => slot);

const TITLE = 'ویرایش پروفایل';

export const EditProfileScreen = () => (
  <ProfileForm title={TITLE}>
    <ProfileEditor />
  </ProfileForm>
);

/**
 * Mounted by ProfileForm once the profile is known, which matters because the drafts below read it
 * on the first render alone.
 */
function ProfileEditor() {
  const styles = useThemedStyles(sheet);
  // The SafeAreaView insets just the top edge, so the footer adds the bottom inset itself,
  // together with the height the keyboard takes. Adding the bottom edge there as well would count
  // that inset twice.
  const bottom = useSafeAreaInsets().bottom + useKeyboardInset();
  const { saving, error, clearError, submit } = useSaveProfile();
  const held = useAppStore(({ socialProfile }) => socialProfile);
  const [name, setName] = useState(held.name);
  // Fills the list up to one string per slot, so that every field is controlled from the start. A
  // profile with the single tag 'کتاب' gives that tag followed by empty strings.
  const [tags, setTags] = useState(() => tagSlots.map((slot) => held.tags[slot] ?? ''));
  const [background, setBackground] = useState(held.background);

  // The name is trimmed both for the check and for sending: ' ماه ' is sent as 'ماه', and a name
  // of nothing but spaces keeps the button disabled. Tags are sent as typed, empty slots included,
  // and IdentityCard leaves the blank ones out when it draws them.
  return (
    <SafeAreaView edges={['top']} style={styles.frame}>
      <JournalHeader title={TITLE} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.page}
      >
        <GroupLabel title="آواتار و تصویر پس‌زمینه" />
        <PictureCells background={background} onBackground={setBackground} />
        <SettingsCard>
          <View style={styles.nameRow}>
            <AppText style={styles.label}>نام نمایشی</AppText>
            <TextField
              bare
              label="نام نمایشی"
              placeholder="نام نمایشی"
              maxLength={limits.name.max}
              value={name}
              onChangeText={(text) => {
                // An error from the last save goes away as soon as she changes the name.
                setName(text);
                clearError();
              }}
            />
          </View>
        </SettingsCard>
        <GroupLabel title="برچسب‌های پروفایل" />
        <View style={styles.tags}>
          {tagSlots.map((slot) => {
            // Slots count from 0 and labels from 1, so slot 0 is shown as the first tag.
            const label = `برچسب ${toUiDigits(slot + 1)}`;
            return (
              <TextField
                key={slot}
                label={label}
                placeholder={label}
                maxLength={limits.tag.max}
                value={tags[slot]}
                onChangeText={(text) =>
                  setTags(tags.map((tag, other) => (other === slot ? text : tag)))
                }
                style={styles.tag}
              />
            );
          })}
        </View>
        <SettingsNote>
          این نام و برچسب‌ها بعداً در گفت‌وگوی امن کنار نوشته‌هایت دیده می‌شوند. اسم واقعی، شماره یا
          نشانی‌ای که تو را معرفی کند اینجا ننویس.
        </SettingsNote>
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: bottom + spacing.md }]}>
        <View aria-live="polite">{error && <AppText style={styles.error}>{error}</AppText>}</View>
        <JournalButton
          label="ثبت"
          spoken="ثبت تغییرات"
          busy={saving}
          disabled={!name.trim()}
          onPress={() => submit({ name: name.trim(), tags, background })}
        />
      </View>
    </SafeAreaView>
  );
}

const sheet = ({ home, danger }: Palette) =>
  StyleSheet.create({
    frame: { flex: 1, backgroundColor: home.background },
    page: { paddingBottom: spacing.xxl },
    nameRow: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.md },
    label: { ...readingTypography.body, flexShrink: 0, color: home.muted },
    tags: {
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      gap: spacing.sm,
      marginTop: spacing.md,
      marginHorizontal: spacing.xl,
    },
    tag: {
      width: 140,
      flexGrow: 1,
      borderRadius: radius.pill,
      backgroundColor: home.surface,
    },
    footer: {
      gap: spacing.sm,
      paddingTop: spacing.md,
      paddingHorizontal: spacing.xl,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: home.line,
    },
    error: { ...readingTypography.caption, textAlign: 'center', color: danger },
  });
