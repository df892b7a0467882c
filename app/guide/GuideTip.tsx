import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { UnderlinedLink } from '@/core/widgets/buttons/UnderlinedLink';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { useGuide } from './guideStore';
import { openHelpArticle } from './openHelp';
import { type CoachTipId, tips } from './tips';
import { useTipSlot } from './useTipSlot';

const ARROW = 14;

/** A card with a word on how the screen is used, until she has read it. */
export function GuideTip({ id }: { id: CoachTipId }) {
  const styles = useThemedStyles(sheet);
  const shown = useTipSlot(id);
  if (!shown) return null;
  const { title, body, helpId } = tips[id];
  const dismiss = () => useGuide.getState().dismissTip(id);
  return (
    <View aria-live="polite" style={styles.card}>
      <View style={styles.row}>
        <Icon name="idea" variant="filled" size={22} />
        <AppText weight="bold" style={styles.title}>
          {title}
        </AppText>
      </View>
      <AppText style={styles.body}>{body}</AppText>
      <View style={styles.row}>
        <Press label="متوجه شدم" onPress={dismiss} style={styles.done}>
          <AppText weight="semibold" style={styles.doneLabel}>
            متوجه شدم
          </AppText>
        </Press>
        <UnderlinedLink
          label="بیشتر بخوان"
          onPress={() => {
            dismiss();
            openHelpArticle(helpId);
          }}
          style={styles.more}
        />
      </View>
      <View style={styles.arrow} />
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    card: {
      gap: spacing.sm,
      marginTop: spacing.sm,
      marginBottom: spacing.lg,
      padding: spacing.lg,
      borderRadius: radius.lg,
      backgroundColor: home.lilacSoft,
    },
    row: { flexDirection: 'row-reverse', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
    title: { ...readingTypography.body, flex: 1, color: home.ink },
    body: { ...readingTypography.body, color: home.ink },
    done: {
      minHeight: 44,
      justifyContent: 'center',
      paddingHorizontal: spacing.lg,
      borderRadius: radius.pill,
      backgroundColor: home.ink,
    },
    doneLabel: { ...readingTypography.caption, color: home.background },
    more: { paddingHorizontal: spacing.sm },
    arrow: {
      position: 'absolute',
      right: 32,
      bottom: -ARROW / 2,
      width: ARROW,
      height: ARROW,
      transform: [{ rotate: '45deg' }],
      backgroundColor: home.lilacSoft,
    },
  });
