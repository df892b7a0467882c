import { router } from 'expo-router';
import { View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Button } from '@/core/Button';

/** Stands in for a screen that is still being made. */
export function NotBuiltYet() {
  return (
    <View style={{ flex: 1, justifyContent: 'center', padding: 24, gap: 16 }}>
      <AppText weight="bold" style={{ textAlign: 'center' }}>
        این بخش به‌زودی آماده می‌شود
      </AppText>
      <Button
        title="بازگشت"
        variant="outline"
        onPress={() => (router.canGoBack() ? router.back() : router.replace('/'))}
      />
    </View>
  );
}
