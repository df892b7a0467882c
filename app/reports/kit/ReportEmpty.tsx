/*
 * Stacks an optional title, a detail line and an optional button in one column, drawn from props
 * alone and with no state. The text looks come from the shared `reportStyles`, while the button's
 * shape and the centring come from the sheet below. A press goes straight to the caller's
 * `onPress`, as `action` is spread onto the button.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { BaseButton } from '@/core/widgets/buttons/BaseButton';
import { reportStyles } from './reportStyles';

type Props = {
  title?: string;
  detail: string;
  /** What she can do about it. */
  action?: { label: string; onPress: () => void };
  /** Where it stands by itself on the page. */
  centred?: boolean;
};

/** What a card shows when it has nothing to draw. */
export function ReportEmpty({ title, detail, action, centred }: Props) {
  const { home } = useTheme().colors;
  const report = useThemedStyles(reportStyles);
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.column}>
      {title && (
        <AppText weight="semibold" style={report.body}>
          {title}
        </AppText>
      )}
      <AppText style={[report.muted, centred && styles.centredText]}>{detail}</AppText>
      {action && (
        <BaseButton
          {...action}
          ink={home.accentInk}
          style={[styles.button, centred && styles.centredButton]}
          labelStyle={homeTypography.caption}
        />
      )}
    </View>
  );
}

/**
 * By itself the button stands at the `flex-end` side of the column. `centredButton` comes after
 * `button` in the style array, so its `alignSelf` wins; swap the two and `centred` would move only
 * the text.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    column: { gap: spacing.xs },
    button: {
      minHeight: 44,
      alignSelf: 'flex-end',
      marginTop: spacing.sm,
      paddingHorizontal: spacing.xl,
      borderRadius: radius.pill,
      backgroundColor: home.accent,
    },
    centredText: { textAlign: 'center' },
    centredButton: { alignSelf: 'center' },
  });
