import { formatUnbrokenDate } from 'domain/jalali';
import { StyleSheet, View } from 'react-native';
import { pmsGuideAddress } from '@/core/backend/buildSettings';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography } from '@/core/design/tokens';
import { openPage } from '@/core/navigation/openPage';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { Icon } from '@/core/widgets/icons';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { JournalIntro } from '@/core/widgets/journal/JournalIntro';
import { JournalNotice } from '@/core/widgets/journal/JournalNotice';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { ReadingState } from '@/core/widgets/ReadingState';
import { usePms } from '../data/usePms';
import type { PmsSnapshot } from '../rules/pms';
import { phaseLimitation } from '../rules/predictionTexts';

function comingDays({ estimated, sourceCycle, reasonCodes }: PmsSnapshot): string {
  if (estimated.length > 0) return estimated.map(formatUnbrokenDate).join('، ');
  return sourceCycle
    ? 'برای روزهای پیش‌رو بازهٔ تخمینی باقی نمانده است.'
    : phaseLimitation(reasonCodes);
}

export function PmsScreen() {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { data, loading, error, retry } = usePms();
  return (
    <JournalPage title="PMS">
      <JournalIntro title="روزهای پیش از پریود" subtitle="تخمین تقویمی چرخه" />
      <JournalCard tone="lilac">
        <View style={styles.sign}>
          <Icon name="pms" variant="outline" size={40} color={colors.purple} />
        </View>
        <AppText weight="bold" role="heading" style={styles.heading}>
          ابرها، بازهٔ احتمالی PMS
        </AppText>
        <AppText style={styles.body}>
          ابرهای سفید بر اساس زمان تخمینی پریود بعدی نمایش داده می‌شوند. این بازه فقط تخمین است؛ ممکن
          است در این روزها PMS نداشته باشی یا علائمت خارج از این بازه باشند.
        </AppText>
      </JournalCard>
      {data ? (
        <JournalCard tone="sage">
          <AppText weight="bold" role="heading" style={styles.heading}>
            روزهای تخمینی
          </AppText>
          <AppText style={styles.body}>{comingDays(data)}</AppText>
          {data.source === 'self_report' && (
            <AppText style={styles.caption}>
              تخمین اولیه بر اساس طول چرخه‌ای است که وارد کرده‌ای.
            </AppText>
          )}
          <AppText style={styles.caption}>
            هفتهٔ پایانی چرخهٔ تخمینی به‌عنوان بازهٔ احتمالی نمایش داده می‌شود. این قاعده ارزیابی پزشکی
            نشده و تشخیص PMS نیست.
          </AppText>
        </JournalCard>
      ) : (
        <ReadingState loading={loading} error={error} onRetry={retry} />
      )}
      <JournalCard>
        <AppText style={styles.body}>
          اگر علائم روی زندگی روزمره‌ات اثر می‌گذارند، با پزشک مطرح کن.
        </AppText>
        <JournalButton
          label="راهنمای PMS در NHS"
          secondary
          onPress={() => openPage(pmsGuideAddress)}
        />
      </JournalCard>
      <JournalNotice />
    </JournalPage>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    sign: { alignSelf: 'flex-end' },
    heading: { ...readingTypography.heading, color: colors.home.ink },
    body: { ...readingTypography.body, color: colors.home.ink },
    caption: { ...readingTypography.caption, color: colors.home.muted },
  });
