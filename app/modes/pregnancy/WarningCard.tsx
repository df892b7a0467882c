/*
 * Shows the warning signs of pregnancy with an emergency call, and a button to an article about
 * them when the library has one. The signs and the call are written into the card and don't wait
 * for the library, so they are there while it loads and when loading fails. Only the reading
 * button depends on the loaded entries.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { useReadingResource } from '@/core/loading/useReadingResource';
import { useRetryOnReturn } from '@/core/loading/useRetryOnReturn';
import { openReading } from '@/core/navigation/openReading';
import { AppText } from '@/core/widgets/AppText';
import { BaseButton } from '@/core/widgets/buttons/BaseButton';
import { EmergencyCall } from '@/core/widgets/buttons/EmergencyCall';
import { Icon } from '@/core/widgets/icons';
import { readingRepository } from '@/library/readingRepository';

/**
 * Defined outside the component, so the resource hook gets the same function on each render rather
 * than a new one.
 */
const getLibrary = () => readingRepository.getLibrary('pregnancy');

/** What can't wait: an emergency call, and how to tell that it is one. */
export function WarningCard() {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // The same resource goes to the retry hook and to the lookup below, so data from a later load
  // can still bring the button in.
  const library = useReadingResource(getLibrary);
  useRetryOnReturn(library);
  // The article is found by a word in its title, and the first match wins. While there is no data,
  // or when no title holds that word, this is undefined and the button is left out. Retitling the
  // article without the word would therefore remove the button.
  const article = library.data?.entries.find(({ title }) => title.includes('هشدار'));
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <View style={styles.plate}>
          <Icon name="warning" size={22} color={colors.danger} />
        </View>
        <View style={styles.texts}>
          <AppText role="heading" weight="bold" style={styles.title}>
            علائم هشدار در بارداری
          </AppText>
          <AppText style={styles.text}>در وضعیت فوری با پزشک یا اورژانس تماس بگیر.</AppText>
        </View>
      </View>
      <AppText style={styles.text}>
        با خون‌ریزی، سردرد شدید، تاری دید، ورم ناگهانی صورت یا دست‌ها، تب، کم شدن حرکت جنین یا ریختن
        مایع آبکی از واژن همان وقت به زایشگاه برو، روز باشد یا شب. با خون‌ریزی زیاد، درد شدید شکم،
        تشنج، غش، درد قفسهٔ سینه یا تنگی نفس به 115 زنگ بزن.
      </AppText>
      <View style={styles.actions}>
        <EmergencyCall />
        {article && (
          <BaseButton
            label="دیدن علائم"
            spoken="خواندن درباره علائم هشدار"
            onPress={() => openReading(article)}
            ink={colors.home.ink}
            style={styles.read}
            labelStyle={homeTypography.body}
          />
        )}
      </View>
    </View>
  );
}

/**
 * The plate's equal width and height with the pill radius make it a circle around the icon. The
 * actions may wrap, so with large text the reading button can drop below the call instead of being
 * squeezed.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: {
      gap: spacing.md,
      padding: spacing.lg,
      borderRadius: radius.lg,
      backgroundColor: colors.brandSoft,
    },
    head: { flexDirection: 'row-reverse', gap: spacing.md },
    plate: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: colors.home.surface,
    },
    texts: { flex: 1 },
    title: { ...homeTypography.heading, color: colors.home.ink },
    text: { ...homeTypography.body, color: colors.home.ink },
    actions: { flexDirection: 'row-reverse', flexWrap: 'wrap', gap: spacing.sm },
    read: {
      minHeight: 48,
      flexGrow: 1,
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: colors.danger,
      borderRadius: radius.pill,
    },
  });
