/*
 * Sets a small muted text beside an info icon. `report.free` gives the text all the width that the
 * icon leaves, so a long note wraps inside its own column.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { reportStyles } from './reportStyles';

export function ReportNote({ text }: { text: string }) {
  const { colors } = useTheme();
  const report = useThemedStyles(reportStyles);
  return (
    <View style={styles.row}>
      <Icon name="info" size={16} color={colors.home.muted} />
      <AppText style={[report.tiny, report.free]}>{text}</AppText>
    </View>
  );
}

/**
 * `flex-start` keeps the icon at the first line when the text runs over several.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row-reverse', alignItems: 'flex-start', gap: spacing.xs },
});
