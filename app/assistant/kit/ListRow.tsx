/*
 * Lays out a list row: an optional lead, a title with detail beneath it, a small meta text and
 * something at the far end. `ListRow` decides whether the row can be pressed and takes out the
 * props that concern this; the rest goes untouched to `Content`, which draws the same inside for
 * both kinds.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

type Props = {
  lead?: ReactNode;
  title: string;
  /** A text of at most two lines, or a line of the caller's own. */
  detail?: ReactNode;
  /** Stands small at the row's far end. */
  meta?: string;
  /** In place of the arrow of a row that opens something. */
  trailing?: ReactNode;
  divided?: boolean;
  disabled?: boolean;
  /**
   * Spoken name of a pressable row when the title alone says too little; the title is used if it
   * is missing.
   */
  label?: string;
  onPress?: () => void;
};

/**
 * Without `onPress` the row is a plain view: no arrow is added, and `label` and `disabled` have no
 * effect. With it, the arrow appears unless the caller passed `trailing` at all. The check is on
 * the key and not the value, so `trailing={null}` gives a pressable row with nothing at its end.
 */
export function ListRow({ divided, disabled, label, onPress, ...content }: Props) {
  const styles = useThemedStyles(sheet);
  const row = [styles.row, divided && styles.divided];
  if (!onPress)
    return (
      <View style={row}>
        <Content {...content} />
      </View>
    );
  return (
    <Press
      label={label ?? content.title}
      disabled={disabled}
      onPress={onPress}
      style={row}
      pressedStyle={styles.pressed}
      offStyle={styles.off}
    >
      <Content {...content} trailing={'trailing' in content ? content.trailing : <Arrow />} />
    </Press>
  );
}

/**
 * A string detail gets the small style and is cut at two lines, while any other node is placed as
 * it is and has to style itself. Meta moves to the top only when there is a detail, to sit level
 * with the title; beside a lone title it stays centred.
 */
function Content({ lead, title, detail, meta, trailing }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <>
      {lead && <View style={styles.lead}>{lead}</View>}
      <View style={styles.texts}>
        <AppText weight="medium" style={styles.title}>
          {title}
        </AppText>
        {typeof detail === 'string' ? (
          <AppText numberOfLines={2} style={styles.small}>
            {detail}
          </AppText>
        ) : (
          detail
        )}
      </View>
      {meta && (
        <AppText style={[styles.small, detail !== undefined && styles.atTop]}>{meta}</AppText>
      )}
      {trailing}
    </>
  );
}

function Arrow() {
  const { home } = useTheme().colors;
  return <Icon name="forward" size={16} color={home.muted} />;
}

/**
 * `texts` takes the free width, which pushes meta and trailing to the far end. The lead's fixed
 * width of 36 keeps titles aligned down a list even if the leads differ in size.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    row: {
      minHeight: 72,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.md,
    },
    divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: home.line },
    pressed: { opacity: 0.6 },
    off: { opacity: 0.45 },
    lead: { width: 36, alignItems: 'center' },
    texts: { flex: 1 },
    title: { ...readingTypography.body, color: home.ink },
    small: { ...readingTypography.caption, color: home.muted },
    atTop: { alignSelf: 'flex-start' },
  });
