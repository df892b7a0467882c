import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Press } from '@/core/widgets/Press';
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
        <Press
          label={action.label}
          onPress={action.onPress}
          style={[styles.button, centred && styles.centredButton]}
        >
          <AppText weight="semibold" style={styles.label}>
            {action.label}
          </AppText>
        </Press>
      )}
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    column: { gap: spacing.xs },
    button: {
      minHeight: 44,
      alignSelf: 'flex-end',
      justifyContent: 'center',
      marginTop: spacing.sm,
      paddingHorizontal: spacing.xl,
      borderRadius: radius.pill,
      backgroundColor: home.accent,
    },
    centredText: { textAlign: 'center' },
    centredButton: { alignSelf: 'center' },
    label: { ...homeTypography.caption, color: home.accentInk },
  });
