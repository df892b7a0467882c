/*
 * Lets her pick a colour and a glyph for her avatar, with a large preview of the pair. Both picks
 * are drafts in local state, seeded from the profile in the app store, and nothing is sent until
 * she presses save. Saving goes through useSaveProfile, which hands the two fields to the profile
 * store and goes back once they are stored. ProfileForm stands in front of the picker, so the
 * drafts start from a profile that has arrived.
 */
import { avatarGlyphs, isAvatarGlyph } from 'domain/community';
import { type ReactNode, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useAppStore } from '@/core/account/appStore';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { DetailHeader } from '@/core/widgets/DetailHeader';
import { Icon } from '@/core/widgets/icons';
import { Choice } from '@/core/widgets/inputs/Choice';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { Press } from '@/core/widgets/Press';
import { ProfileForm } from './ProfileForm';
import { useSaveProfile } from './useSaveProfile';

const TITLE = 'ساخت آواتار';

/**
 * The picker has to be a child component: its useState calls run when it mounts, which ProfileForm
 * puts off until the profile is known. With the state held here, the drafts would be seeded from
 * the default profile.
 */
export const AvatarScreen = () => (
  <ProfileForm title={TITLE}>
    <AvatarPicker />
  </ProfileForm>
);

function AvatarPicker() {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // Just glyph and color are submitted. The store lays them over the profile it holds, so the
  // name, tags and background go along unchanged.
  const { saving, error, submit } = useSaveProfile();
  const held = useAppStore(({ socialProfile }) => socialProfile);
  // The held values count on the first render alone. A later change in the app store does not
  // overwrite what she has picked, and leaving without saving drops the drafts.
  const [glyph, setGlyph] = useState(held.glyph);
  const [color, setColor] = useState(held.color);

  // The colour is kept as an index into avatarPalette, not as a colour value: the fourth swatch is
  // labelled with 4 but stores 3. Reordering the palette would therefore change the colour of
  // avatars already saved. A held glyph that isAvatarGlyph rejects leaves the preview as a plain
  // disc. Tints and glyph names serve as React keys, so neither list may hold duplicates.
  return (
    <JournalFrame>
      <DetailHeader
        title={TITLE}
        action={
          <Press
            label="ذخیره آواتار"
            busy={saving}
            onPress={() => submit({ glyph, color })}
            style={styles.saveButton}
          >
            {saving ? (
              <ActivityIndicator color={colors.brand} />
            ) : (
              <AppText weight="semibold" style={styles.save}>
                ذخیره
              </AppText>
            )}
          </Press>
        }
      />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <View aria-live="polite">{error && <AppText style={styles.error}>{error}</AppText>}</View>
        <View style={[styles.preview, { backgroundColor: colors.avatarPalette[color] }]}>
          {isAvatarGlyph(glyph) && (
            <Icon name={glyph} variant="filled" size={104} color={colors.onBrand} />
          )}
        </View>
        <View role="radiogroup" aria-label="رنگ آواتار" style={styles.swatches}>
          {colors.avatarPalette.map((tint, index) => (
            <Option
              key={tint}
              label={`رنگ ${index + 1}`}
              chosen={index === color}
              onChoose={() => setColor(index)}
            >
              <View style={[styles.swatch, { backgroundColor: tint }]} />
            </Option>
          ))}
        </View>
        <View style={styles.divider} />
        <View role="radiogroup" aria-label="طرح آواتار" style={styles.glyphs}>
          {avatarGlyphs.map((name, index) => (
            <Option
              key={name}
              label={`آواتار ${index + 1}`}
              chosen={name === glyph}
              onChoose={() => setGlyph(name)}
            >
              <View style={styles.glyph}>
                <Icon name={name} variant="filled" size={38} />
              </View>
            </Option>
          ))}
        </View>
      </ScrollView>
    </JournalFrame>
  );
}

/**
 * The caller decides what is chosen; an option keeps no state of its own, so the two radio groups
 * stay in step with the drafts.
 */
type OptionProps = { label: string; chosen: boolean; onChoose: () => void; children: ReactNode };

/** A round choice with a ring around the one that is taken. */
function Option({ label, chosen, onChoose, children }: OptionProps) {
  const styles = useThemedStyles(sheet);
  return (
    <Choice
      label={label}
      chosen={chosen}
      onPress={onChoose}
      style={styles.option}
      chosenStyle={styles.chosen}
    >
      {children}
    </Choice>
  );
}

/**
 * An option has a transparent border of 2 at all times, and choosing it changes just the border
 * colour, so its neighbours do not shift. With the padding of 4, a swatch of 32 takes 32 + 2 × (4
 * + 2) = 44 across, and a glyph of 68 takes 80.
 */
const sheet = ({ home, brand, danger }: Palette) =>
  StyleSheet.create({
    saveButton: { minWidth: 48, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
    save: { ...readingTypography.body, color: brand },
    page: { alignItems: 'center', padding: spacing.xl },
    error: {
      ...readingTypography.body,
      marginBottom: spacing.lg,
      textAlign: 'center',
      color: danger,
    },
    preview: {
      width: 176,
      height: 176,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
    },
    swatches: {
      flexDirection: 'row-reverse',
      justifyContent: 'center',
      marginTop: spacing.xl,
    },
    swatch: { width: 32, height: 32, borderRadius: radius.pill },
    divider: {
      alignSelf: 'stretch',
      height: StyleSheet.hairlineWidth,
      marginVertical: spacing.xl,
      backgroundColor: home.line,
    },
    glyphs: {
      maxWidth: 400,
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      justifyContent: 'center',
      gap: spacing.sm,
    },
    glyph: {
      width: 68,
      height: 68,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: home.lilacSoft,
    },
    option: {
      padding: 4,
      borderWidth: 2,
      borderColor: 'transparent',
      borderRadius: radius.pill,
    },
    chosen: { borderColor: brand },
  });
