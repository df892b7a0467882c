/*
 * Draws her persona as a card: avatar, name, a button to the edit screen and the tags that have
 * text. It reads nothing from the stores; the profile comes in as a prop, and the theme supplies
 * the colours its indexes point to.
 */
import type { CommunityProfile } from 'domain/community';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { AvatarBubble } from '../AvatarBubble';
import { backgroundTint } from './backgroundTint';

/**
 * Expects a profile that has arrived, since it has no waiting or error state; the caller chooses
 * between this card and ProfilePending.
 */
export function IdentityCard({ profile }: { profile: CommunityProfile }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { name, glyph, color, background, tags } = profile;
  // Takes the lighter colour of the pair. Without a background the tint is undefined, the empty
  // array leaves backgroundColor undefined too, and the card keeps the lilacSoft of its own style.
  const [backgroundColor] = backgroundTint(colors, background) ?? [];
  // The editor saves its empty slots as well, so ['کتاب', '', ' '] comes down to one tag here. If
  // none is left, the whole row is omitted, as an empty one would still add a gap to the card.
  const shownTags = tags.filter((tag) => tag.trim());
  return (
    <View style={[styles.card, backgroundColor && { backgroundColor }]}>
      <AvatarBubble glyph={glyph} color={color} size={96} />
      <AppText weight="bold" style={styles.name}>
        {name}
      </AppText>
      <Press
        label="ویرایش پروفایل"
        onPress={() => router.push('/(app)/edit-profile')}
        style={styles.edit}
      >
        <Icon name="edit" size={18} color={colors.brand} />
        <AppText weight="semibold" style={styles.editLabel}>
          ویرایش پروفایل
        </AppText>
      </Press>
      {shownTags.length > 0 && (
        <View style={styles.tags}>
          {shownTags.map((tag, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two tags may read the same.
            <AppText key={index} style={styles.tag}>
              {tag}
            </AppText>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * The card's backgroundColor is the fallback that a chosen tint overrides, so the tint must stay
 * after it in the style array.
 */
const sheet = ({ home, brand }: Palette) =>
  StyleSheet.create({
    card: {
      alignItems: 'center',
      gap: spacing.md,
      marginTop: spacing.lg,
      marginHorizontal: spacing.xl,
      padding: spacing.xl,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.xl,
      backgroundColor: home.lilacSoft,
    },
    name: {
      ...readingTypography.hero,
      textAlign: 'center',
      color: home.ink,
    },
    edit: {
      minHeight: 44,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.xs,
      paddingHorizontal: spacing.lg,
      borderRadius: radius.pill,
      // The brand's colour cannot be read on every background.
      backgroundColor: home.surface,
    },
    editLabel: { ...readingTypography.body, color: brand },
    tags: {
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      justifyContent: 'center',
      gap: spacing.sm,
    },
    tag: {
      ...readingTypography.caption,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.xs,
      borderRadius: radius.pill,
      backgroundColor: home.surface,
      color: home.ink,
    },
  });
