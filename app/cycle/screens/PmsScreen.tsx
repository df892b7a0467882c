import { formatUnbrokenDate } from 'domain/jalali';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { pmsGuideAddress } from '@/core/api/buildSettings';
import { JournalButton } from '@/core/buttons/JournalButton';
import { Icon } from '@/core/icons';
import { JournalCard } from '@/core/journal/JournalCard';
import { JournalIntro } from '@/core/journal/JournalIntro';
import { JournalNotice } from '@/core/journal/JournalNotice';
import { JournalPage } from '@/core/journal/JournalPage';
import { openPage } from '@/core/openPage';
import type { Palette } from '@/core/palettes';
import { ReadingState } from '@/core/ReadingState';
import { useTheme, useThemedStyles } from '@/core/theme';
import { readingTypography } from '@/core/tokens';
import type { PmsSnapshot } from '../data/pms';
import { phaseLimitation } from '../data/predictionTexts';
import { usePms } from '../data/usePms';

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
