/*
 * Renders a stack of openings for someone facing an empty conversation. Two of them, the heading's
 * action and the records block, only push another route. The two cards and the bottom row go
 * through one local `start` function, which turns a journey id into a start value and passes it to
 * `openConversation` together with the inbox from the parent. The bottom row is the one entry that
 * varies: its title and journey are looked up by the experience mode held in the app store.
 */
import type { AssistantInbox } from 'domain/api/assistant';
import type { AssistantJourneyId } from 'domain/assistant';
import type { ExperienceMode } from 'domain/experience';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useAppStore } from '@/core/account/appStore';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon, type IconName } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { ReadingSection } from '@/core/widgets/ReadingSection';
import { assistantStyles } from '../kit/assistantStyles';
import { ListRow } from '../kit/ListRow';
import { journeyStart, openConversation } from '../openConversation';

/**
 * Title and journey travel together, so the row can't show one subject's question and open
 * another's conversation.
 */
type ModeQuestion = { title: string; journey: AssistantJourneyId };

/**
 * Shared by two modes below, so a change to this wording or journey reaches both of them.
 */
const ofTheCycle: ModeQuestion = { title: 'چرخه‌ات را بهتر بشناس', journey: 'cycle-review' };
/**
 * Keyed by the whole `ExperienceMode` union: a mode added there fails type checking until it gets
 * a question here, which is why the lookup in the component needs no fallback.
 */
const modeQuestions: Record<ExperienceMode, ModeQuestion> = {
  cycle: ofTheCycle,
  perimenopause: ofTheCycle,
  ttc: { title: 'درباره اقدام به بارداری بدانیم', journey: 'ttc' },
  pregnancy: { title: 'پرسش‌های این روزهای بارداری', journey: 'pregnancy' },
};

/** Ways into a conversation for whoever doesn't know what to ask. */
export function Starters({ inbox }: { inbox: AssistantInbox | undefined }) {
  const { home } = useTheme().colors;
  const assistant = useThemedStyles(assistantStyles);
  const styles = useThemedStyles(sheet);
  // The selector subscribes to `experience` alone, so the row changes as soon as the mode does,
  // while updates elsewhere in the store don't cause a render. In `ttc` mode, for example, this
  // picks the row that starts the `ttc` journey.
  const question = modeQuestions[useAppStore(({ experience }) => experience)];
  // `inbox` may still be undefined when she taps. It is handed on as it is, so nothing here waits
  // for it or holds a tap back.
  const start = (journey: AssistantJourneyId) => openConversation(journeyStart(journey), inbox);
  return (
    <View style={styles.stack}>
      <ReadingSection
        title="یک راه برای شروع"
        action={{ label: 'موضوع‌های بیشتر', onPress: () => router.push('/(app)/new-chat') }}
      />
      <Press onPress={() => router.push('/(app)/assistant-records')} style={styles.records}>
        <View style={styles.line}>
          <Icon name="report" size={24} color={home.lilacInk} />
          <AppText weight="semibold" style={[assistant.heading, styles.grow]}>
            ثبت‌هایم چه می‌گویند؟
          </AppText>
        </View>
        <AppText style={assistant.muted}>
          خلاصهٔ روزهای ثبت‌شده و علائم پرتکرار، با انتخاب خودت
        </AppText>
        <View style={styles.line}>
          <AppText weight="medium" style={assistant.body}>
            مرور ثبت‌های من
          </AppText>
          <Icon name="forward" size={16} />
        </View>
      </Press>
      <View style={styles.pair}>
        <StarterCard
          icon="symptoms"
          tone="sage"
          title="کمک برای ثبت علائم"
          caption="از انتخاب روز تا ذخیره"
          onPress={() => start('symptom-log')}
        />
        <StarterCard
          icon="note"
          tone="lilac"
          title="آماده‌شدن برای ویزیت"
          caption="سؤال‌ها و یادداشت‌هایت"
          onPress={() => start('visit-notes')}
        />
      </View>
      <ListRow
        lead={<Icon name="education" size={22} color={home.muted} />}
        title={question.title}
        detail="پرسش و مطالعهٔ محتوای مرتبط"
        divided
        onPress={() => start(question.journey)}
      />
    </View>
  );
}

type CardProps = {
  icon: IconName;
  /**
   * Used twice by the card: as a key of the sheet for the tile's background and as the prefix of
   * the icon's colour. `sage` gives `styles.sage` and `home.sageInk`, so a new tone needs both a
   * style of that name and an `Ink` colour in the palette.
   */
  tone: 'sage' | 'lilac';
  title: string;
  caption: string;
  onPress: () => void;
};

/**
 * Takes no width of its own: `flex: 1` in its style makes two cards in the `pair` row share the
 * space equally, whatever the length of their texts.
 */
function StarterCard({ icon, tone, title, caption, onPress }: CardProps) {
  const { home } = useTheme().colors;
  const assistant = useThemedStyles(assistantStyles);
  const styles = useThemedStyles(sheet);
  return (
    <Press label={title} onPress={onPress} style={styles.card}>
      <View style={[styles.tile, styles[tone]]}>
        <Icon name={icon} size={22} color={home[`${tone}Ink`]} />
      </View>
      <AppText weight="semibold" style={assistant.body}>
        {title}
      </AppText>
      <AppText style={assistant.caption}>{caption}</AppText>
    </Press>
  );
}

/**
 * `row-reverse` starts each line from the end side, the same side to which `flex-end` moves a
 * card's tile, so icons and texts line up along one edge. `sage` and `lilac` are reached through
 * `styles[tone]` and have to keep the names of the card's tones.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    stack: { gap: spacing.md },
    records: {
      gap: spacing.xs,
      padding: spacing.lg,
      borderRadius: radius.lg,
      backgroundColor: home.lilacSoft,
    },
    line: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    grow: { flex: 1 },
    pair: { flexDirection: 'row-reverse', gap: spacing.md },
    card: {
      flex: 1,
      gap: spacing.xs,
      padding: spacing.lg,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.lg,
      backgroundColor: home.surface,
    },
    tile: {
      width: 44,
      height: 44,
      alignSelf: 'flex-end',
      alignItems: 'center',
      justifyContent: 'center',
      marginBottom: spacing.xs,
      borderRadius: radius.md,
    },
    sage: { backgroundColor: home.sageSoft },
    lilac: { backgroundColor: home.lilacSoft },
  });
