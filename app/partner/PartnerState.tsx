import { ActivityIndicator, View } from 'react-native';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { partnerStyles } from './partnerStyles';

type Props = { loading: boolean; onRetry: () => void };

/** While nobody knows yet what is shared. */
export function PartnerState({ loading, onRetry }: Props) {
  const { colors } = useTheme();
  const text = useThemedStyles(partnerStyles);
  return (
    <JournalCard>
      <View aria-live="polite" style={text.column}>
        {loading ? (
          <>
            <ActivityIndicator accessibilityLabel="دریافت وضعیت همراه" color={colors.home.accent} />
            <AppText style={text.body}>در حال دریافت وضعیت همراه</AppText>
          </>
        ) : (
          <>
            <AppText style={text.body}>دریافت وضعیت همراه انجام نشد.</AppText>
            <JournalButton label="تلاش دوباره" onPress={onRetry} />
          </>
        )}
      </View>
    </JournalCard>
  );
}
