import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Icon } from '@/core/icons';
import { useTheme, useThemedStyles } from '@/core/theme';
import { spacing } from '@/core/tokens';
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row-reverse', alignItems: 'flex-start', gap: spacing.xs },
});
