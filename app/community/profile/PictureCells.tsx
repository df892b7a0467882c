/*
 * Shows two cells side by side, one for the avatar and one for the background, each with an edit
 * button. They work differently: the avatar comes from the app store and its button opens another
 * screen, while the background is a draft owned by the parent, and its button steps to the next
 * choice through onBackground. Nothing is saved from here.
 */
import { profileBackgrounds } from 'domain/community';
import { LinearGradient } from 'expo-linear-gradient';
import { router } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppStore } from '@/core/account/appStore';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { AvatarBubble } from '../AvatarBubble';
import { backgroundTint } from './backgroundTint';

/** After the last background comes none, and after none the first. */
const nextBackground = (background: number | null) => {
  // With three backgrounds, repeated presses go null, 0, 1, 2 and back to null. The test for null
  // has to be explicit, because 0 is a real background. An index past the end of the list also
  // leads to null.
  const next = background === null ? 0 : background + 1;
  return next < profileBackgrounds.length ? next : null;
};

/**
 * The background is an index into profileBackgrounds, and null means that she has none.
 */
type Props = { background: number | null; onBackground: (background: number | null) => void };

/** Her avatar and her background, each with the way to change it. */
export function PictureCells({ background, onBackground }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // Read from the store and not passed in, so an avatar saved on its own screen shows here when
  // she comes back, while the parent's drafts stay as they were.
  const { glyph, color } = useAppStore(({ socialProfile }) => socialProfile);
  // Undefined just when the background is null, which selects the plain tile with its caption
  // below.
  const tint = backgroundTint(colors, background);
  return (
    <View style={styles.cells}>
      <Cell label="ویرایش آواتار" onEdit={() => router.push('/(app)/avatar')}>
        <AvatarBubble glyph={glyph} color={color} size={84} />
      </Cell>
      <Cell label="ویرایش تصویر پس‌زمینه" onEdit={() => onBackground(nextBackground(background))}>
        {tint ? (
          <LinearGradient colors={tint} start={topLeft} end={bottomRight} style={styles.tile} />
        ) : (
          <View style={[styles.tile, styles.plain]}>
            <Icon name="noPicture" size={24} color={colors.home.muted} />
            <AppText style={styles.caption}>بدون تصویر پس‌زمینه</AppText>
          </View>
        )}
      </Cell>
    </View>
  );
}

type CellProps = { label: string; onEdit: () => void; children: ReactNode };

/**
 * The picture itself is not pressable; the label names what the button edits, since the visible
 * word is the same in both cells.
 */
function Cell({ label, onEdit, children }: CellProps) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.cell}>
      <View style={styles.picture}>{children}</View>
      <Press label={label} onPress={onEdit} style={styles.edit}>
        <AppText weight="semibold" style={styles.editLabel}>
          ویرایش
        </AppText>
      </Press>
    </View>
  );
}

/**
 * The gradient runs corner to corner. Kept outside the component, these points are the same
 * objects on every render.
 */
const topLeft = { x: 0, y: 0 };
const bottomRight = { x: 1, y: 1 };

/**
 * The picture, the gradient tile and the plain tile share a minimum height of 84, equal to the
 * avatar's size, so both edit buttons line up while the caption fits within it.
 */
const sheet = ({ home, brand }: Palette) =>
  StyleSheet.create({
    cells: {
      flexDirection: 'row-reverse',
      gap: spacing.md,
      marginTop: spacing.md,
      marginHorizontal: spacing.xl,
    },
    cell: {
      flex: 1,
      alignItems: 'center',
      paddingTop: spacing.lg,
      paddingHorizontal: spacing.md,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.lg,
      backgroundColor: home.surface,
    },
    picture: {
      alignSelf: 'stretch',
      minHeight: 84,
      alignItems: 'center',
      justifyContent: 'center',
    },
    tile: { alignSelf: 'stretch', minHeight: 84, borderRadius: radius.md },
    plain: {
      alignItems: 'center',
      justifyContent: 'center',
      padding: spacing.sm,
      backgroundColor: home.lilacSoft,
    },
    caption: { ...readingTypography.caption, textAlign: 'center', color: home.muted },
    edit: { minWidth: 88, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
    editLabel: { ...readingTypography.body, color: brand },
  });
