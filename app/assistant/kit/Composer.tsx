/*
 * Lays out the message field beside its send button. The text belongs to the caller: edits go out
 * through `onChangeText` after digit conversion and come back as `value`, and pressing send calls
 * `onSubmit` without passing or clearing anything. `disabled` stops both typing and sending, while
 * `busy` concerns the button alone.
 */
import { assistantLimits } from 'domain/assistant';
import { toEnglishDigits } from 'domain/digits';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, shadow, spacing } from '@/core/design/tokens';
import { Icon } from '@/core/widgets/icons';
import { TextField } from '@/core/widgets/inputs/TextField';
import { Press } from '@/core/widgets/Press';
import { growing } from './growing';

type Props = {
  value: string;
  /**
   * Receives the text with its digits already converted by `toEnglishDigits`, so `value` holds the
   * converted form once the caller stores it.
   */
  onChangeText: (text: string) => void;
  /** Trims and empties the text itself. */
  onSubmit: () => void;
  placeholder: string;
  disabled?: boolean;
  /** The last message is on its way; the next one can be written meanwhile. */
  busy?: boolean;
  elevated?: boolean;
};

/**
 * Text made only of spaces counts as empty and leaves the button disabled, though the field still
 * shows it. While `busy`, the dimming style is withheld even if the field is empty, so the spinner
 * stays at full strength instead of fading to 0.45.
 */
export function Composer({
  value,
  onChangeText,
  onSubmit,
  placeholder,
  disabled = false,
  busy = false,
  elevated = false,
}: Props) {
  const { home } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  return (
    <View style={[styles.box, elevated && styles.elevated]}>
      <TextField
        bare
        label="پیام به کلوا"
        placeholder={placeholder}
        multiline
        maxLength={assistantLimits.message}
        editable={!disabled}
        value={value}
        onChangeText={(text) => onChangeText(toEnglishDigits(text))}
        style={[styles.input, growing]}
      />
      <Press
        label="ارسال پیام"
        disabled={disabled || value.trim() === ''}
        busy={busy}
        onPress={onSubmit}
        style={styles.send}
        pressedStyle={styles.pressed}
        offStyle={!busy && styles.off}
      >
        {busy ? (
          <ActivityIndicator color={home.accentInk} />
        ) : (
          <View style={styles.mirrored}>
            <Icon name="send" variant="filled" size={20} color={home.accentInk} />
          </View>
        )}
      </Press>
    </View>
  );
}

/**
 * The field grows from 44 to 132 high, and `flex-end` keeps the 44 square button at the bottom
 * beside the last line instead of drifting to the middle. `mirrored` flips the send icon
 * horizontally to suit the reversed row; it wraps the icon alone, so the spinner isn't flipped.
 */
const sheet = ({ home, shadowTint }: Palette) =>
  StyleSheet.create({
    box: {
      minHeight: 62,
      flexDirection: 'row-reverse',
      alignItems: 'flex-end',
      gap: spacing.sm,
      padding: spacing.sm,
      paddingRight: spacing.lg,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.xl,
      backgroundColor: home.surface,
    },
    elevated: { ...shadow.card, shadowColor: shadowTint },
    input: {
      flexBasis: 0,
      minHeight: 44,
      maxHeight: 132,
    },
    send: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: home.accent,
    },
    pressed: { opacity: 0.6 },
    off: { opacity: 0.45 },
    mirrored: { transform: [{ scaleX: -1 }] },
  });
