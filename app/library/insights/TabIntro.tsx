import { View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { AppText } from '@/core/widgets/AppText';
import { listStyles } from '../lists/listStyles';

export function TabIntro({ title, detail }: { title: string; detail: string }) {
  const styles = useThemedStyles(listStyles);
  return (
    <View>
      <AppText role="heading" weight="bold" style={styles.title}>
        {title}
      </AppText>
      <AppText style={styles.detail}>{detail}</AppText>
    </View>
  );
}
