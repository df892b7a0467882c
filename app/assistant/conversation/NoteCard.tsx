/*
 * Draws a card inside a reply that stands for a visit note without showing its text. One flag,
 * saved, picks the label, the icon and the second line together, and opening the note is left to
 * the caller.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { assistantStyles } from '../kit/assistantStyles';

/**
 * A saved note is not a closed one: in both states the card leads to a page where the text can be
 * edited.
 */
type Props = { saved: boolean; disabled: boolean; onPress: () => void };

/** The note for a visit that an answer has prepared. */
export function NoteCard({ saved, disabled, onPress }: Props) {
  const { home } = useTheme().colors;
  const assistant = useThemedStyles(assistantStyles);
  const styles = useThemedStyles(sheet);
  // The label says in one phrase what the card shows in pieces, including whether the note is
  // saved, so a change to the visible words belongs in the label too.
  return (
    <Press
      label={saved ? 'مشاهده و ویرایش یادداشت ذخیره‌شده' : 'مرور و ویرایش پیش‌نویس یادداشت'}
      disabled={disabled}
      onPress={onPress}
      style={styles.card}
      offStyle={styles.off}
    >
      <Icon name={saved ? 'chosen' : 'note'} variant="twotone" color={home.lilacInk} />
      <View style={styles.texts}>
        <AppText weight="semibold" style={assistant.body}>
          یادداشت ویزیت
        </AppText>
        <AppText style={assistant.caption}>
          {saved ? 'ذخیره‌شده · مشاهده و ویرایش' : 'پیش‌نویس · مرور و ویرایش'}
        </AppText>
      </View>
      <Icon name="forward" size={16} color={home.muted} />
    </Press>
  );
}

/**
 * The texts take the width between the two icons, which keeps the arrow at the far end however
 * short the words are.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      padding: spacing.lg,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.lg,
      backgroundColor: home.surface,
    },
    off: { opacity: 0.45 },
    texts: { flex: 1 },
  });
