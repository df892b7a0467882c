/*
 * Draws a dialog over a darkened backdrop, with the words on top and a column of buttons under
 * them. A press on a button hands its value to onAnswer, and one beside the card calls onDismiss.
 * It closes nothing itself: DialogHost connects both to the question waiting first, and ignores
 * the dismissal where the dialog does not allow it.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import type { DialogButton } from '@/platform/dialogs';
import { AppText } from '../AppText';
import { Press } from '../Press';

type Props = {
  title: string;
  message?: string;
  /**
   * Their values serve as keys as well as answers, so no two buttons of one dialog may share a
   * value.
   */
  buttons: DialogButton[];
  onAnswer: (value: string) => void;
  /** A press beside the card. */
  onDismiss: () => void;
};

/** A question in the middle of the screen, over whatever it is drawn on. */
export function DialogCard({ title, message, buttons, onAnswer, onDismiss }: Props) {
  const styles = useThemedStyles(sheet);
  // The area that dismisses is a sibling drawn before the card, not its parent. It therefore lies
  // behind the card, and a press on the words does not dismiss the question.
  return (
    <View style={styles.backdrop}>
      <Pressable
        style={StyleSheet.absoluteFill}
        onPress={onDismiss}
        accessible={false}
        tabIndex={-1}
      />
      <View role="alertdialog" aria-label={title} aria-modal style={styles.card}>
        <ScrollView showsVerticalScrollIndicator={false} style={styles.words}>
          <AppText weight="bold" role="heading" style={styles.title}>
            {title}
          </AppText>
          {message ? <AppText style={styles.message}>{message}</AppText> : null}
        </ScrollView>
        <View style={styles.buttons}>
          {buttons.map((button) => (
            <DialogAction
              key={button.value}
              button={button}
              onPress={() => onAnswer(button.value)}
            />
          ))}
        </View>
      </View>
    </View>
  );
}

/**
 * Draws one button, whose style names two entries of the sheet: cancel takes cancel for the box
 * and cancelLabel for the letters. A further button style would need both entries.
 */
function DialogAction({ button, onPress }: { button: DialogButton; onPress: () => void }) {
  const styles = useThemedStyles(sheet);
  // A button that names no style gets the one filled with the accent colour.
  const style = button.style ?? 'default';
  return (
    <Press onPress={onPress} style={[styles.button, styles[style]]}>
      <AppText weight="semibold" style={[styles.label, styles[`${style}Label`]]}>
        {button.label}
      </AppText>
    </Press>
  );
}

/**
 * The backdrop's colour is fixed here and does not come from the palette, so it is the same in
 * every theme.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    backdrop: {
      ...StyleSheet.absoluteFill,
      justifyContent: 'center',
      alignItems: 'center',
      padding: spacing.xl,
      backgroundColor: 'rgba(20, 10, 24, 0.46)',
    },
    card: {
      width: '100%',
      maxWidth: 380,
      // Where larger letters fill the screen, the words scroll and the buttons stay.
      flexShrink: 1,
      padding: spacing.xl,
      borderRadius: radius.xl,
      backgroundColor: colors.home.surface,
    },
    words: { flexGrow: 0 },
    title: { fontSize: 18, lineHeight: 30, color: colors.home.ink },
    message: { marginTop: spacing.sm, fontSize: 15, lineHeight: 27, color: colors.home.muted },
    buttons: { marginTop: spacing.xl, gap: spacing.sm },
    button: {
      minHeight: 48,
      paddingHorizontal: spacing.lg,
      justifyContent: 'center',
      borderRadius: radius.md,
    },
    default: { backgroundColor: colors.home.accent },
    cancel: { backgroundColor: colors.home.lilacSoft },
    destructive: { borderWidth: 1, borderColor: colors.danger },
    label: { textAlign: 'center', fontSize: 16, lineHeight: 26 },
    defaultLabel: { color: colors.home.accentInk },
    cancelLabel: { color: colors.home.ink },
    destructiveLabel: { color: colors.danger },
  });
