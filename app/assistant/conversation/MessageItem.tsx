/*
 * Turns one message into what the list shows: a bubble for her own words, a full reply for other
 * roles. A reply first filters its actions through shownActions and then splits them into calls,
 * visit notes and remaining choices, drawn as buttons, cards and chips. Taps on actions go up
 * together with the message, so the parent knows which answer they belong to, while sources are
 * opened from here. Nothing is kept in state; the selected rating is the one the message carries.
 */
import type {
  AssistantAction,
  AssistantJourneyState,
  AssistantMessage,
} from 'domain/api/assistant';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { features } from '@/core/features';
import { AppText } from '@/core/widgets/AppText';
import { BrandLogo } from '@/core/widgets/brand/BrandLogo';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { ReadingIconButton } from '@/core/widgets/buttons/ReadingIconButton';
import { Chip } from '@/core/widgets/inputs/Chip';
import { assistantStyles } from '../kit/assistantStyles';
import { TextLink } from '../kit/TextLink';
import { NoteCard } from './NoteCard';
import { openSource } from './openAction';

type Props = {
  message: AssistantMessage;
  busy: boolean;
  /**
   * The message comes along because a saved note is stored under the id of the answer that
   * prepared it.
   */
  onAct: (action: AssistantAction, message: AssistantMessage) => void;
  /** Shows what the answer rests on. */
  onAsk: (message: AssistantMessage) => void;
  /** Only the answers of a kept conversation can be rated. */
  onRate?: (messageId: string, feedback: 'helpful' | 'unhelpful') => void;
};

/**
 * The choice is made between two components, so a bubble does not run the hooks and filters of a
 * reply.
 */
export const MessageItem = (props: Props) =>
  props.message.role === 'user' ? <UserBubble text={props.message.text} /> : <Reply {...props} />;

export function UserBubble({ text }: { text: string }) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.bubble}>
      <AppText selectable style={styles.text}>
        {text}
      </AppText>
    </View>
  );
}

/** A scripted answer needs no word on where it comes from. */
const kinds = {
  guided: undefined,
  ai: 'پاسخ هوش مصنوعی',
  reference: 'از محتوای بازبینی‌شده',
  limited: 'محدودیت پاسخ',
};

/**
 * Step and total are read for an active journey alone: step 2 with total 5 reads as stage 2 of 5.
 * A status other than active or completed gives the words for an inactive conversation.
 */
function journeyLine({ status, step, total }: AssistantJourneyState): string {
  if (status === 'completed') return 'گفت‌وگو تمام شد';
  return status === 'active' ? `مرحله ${step} از ${total}` : 'گفت‌وگو فعال نیست';
}

function Reply({ message, busy, onAct, onAsk, onRate }: Props) {
  const assistant = useThemedStyles(assistantStyles);
  const styles = useThemedStyles(sheet);
  // A message without a kind counts as guided and so gets no word on its origin. The empty
  // defaults let the lists below be mapped without a check.
  const { id, text, kind = 'guided', journey, sources = [], feedback } = message;
  const actions = shownActions(message);
  // Calls stay usable while busy, unlike notes, choices and ratings: getting help must not wait
  // for a request. The first is the main button, further ones are secondary.
  const calls = actions.filter((action) => action.kind === 'call');
  const notes = actions.filter((action) => action.kind === 'save_document');
  // The groups hold the same objects as the filtered list, so includes can compare by identity.
  // What is neither a call nor a note ends up here, so a new kind of action still appears, as a
  // chip.
  const choices = actions.filter((action) => !calls.includes(action) && !notes.includes(action));
  // Without onRate the foot holds just the link on used information, which the stretching gap
  // pushes to the far end.
  return (
    <View style={styles.reply}>
      <View style={styles.head}>
        <BrandLogo size="small" />
        {kinds[kind] && <AppText style={assistant.caption}>{kinds[kind]}</AppText>}
        {journey && (
          <AppText aria-live="polite" style={assistant.caption}>
            {journeyLine(journey)}
          </AppText>
        )}
      </View>
      <AppText selectable style={styles.text}>
        {text}
      </AppText>
      {calls.map((action, index) => (
        <JournalButton
          key={action.id}
          label={action.label}
          secondary={index > 0}
          onPress={() => onAct(action, message)}
        />
      ))}
      {sources.map((source) => (
        <TextLink
          key={source.id}
          label={`منبع: ${source.title}`}
          onPress={() => openSource(source)}
        />
      ))}
      {notes.map((action) => (
        <NoteCard
          key={action.id}
          saved={action.completed ?? false}
          disabled={busy}
          onPress={() => onAct(action, message)}
        />
      ))}
      {choices.length > 0 && (
        <View style={assistant.chips}>
          {choices.map((action) => (
            <Chip
              key={action.id}
              label={action.label}
              disabled={busy}
              onPress={() => onAct(action, message)}
            />
          ))}
        </View>
      )}
      <View style={styles.foot}>
        {onRate &&
          ratings.map(({ value, icon, label }) => (
            <ReadingIconButton
              key={value}
              icon={icon}
              label={label}
              selected={feedback === value}
              disabled={busy}
              onPress={() => onRate(id, value)}
            />
          ))}
        <View style={styles.gap} />
        <TextLink chevron={false} label="اطلاعات استفاده‌شده" onPress={() => onAsk(message)} />
      </View>
    </View>
  );
}

/**
 * The const assertion keeps the values as literals; as plain strings they would not fit the
 * feedback type of onRate.
 */
const ratings = [
  { value: 'helpful', icon: 'helpful', label: 'پاسخ مفید بود' },
  { value: 'unhelpful', icon: 'unhelpful', label: 'پاسخ مفید نبود' },
] as const;

/** What a source of the answer opens already needs no second way there. */
const shownActions = ({ actions = [], sources = [] }: AssistantMessage) =>
  actions.filter(({ kind, articleId, helpId }) => {
    // With sources for articles a and b, an action for b is dropped and one for c stays.
    if (kind === 'article') return !sources.some((source) => source.articleId === articleId);
    if (kind === 'help') return !sources.some((source) => source.helpId === helpId);
    // Partner actions depend on the feature switch. For the kinds not handled above, the left side
    // is already true, so they pass.
    return kind !== 'partner' || features.partner;
  });

/**
 * The bubble stops at 88% of the width and sits at the end, which sets her words apart from a
 * reply, which has no such limit.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    bubble: {
      maxWidth: '88%',
      alignSelf: 'flex-end',
      paddingHorizontal: spacing.lg,
      paddingVertical: spacing.md,
      borderRadius: radius.lg,
      borderBottomRightRadius: spacing.xs,
      backgroundColor: home.lilacSoft,
    },
    text: { ...readingTypography.reply, color: home.ink },
    reply: { gap: spacing.sm },
    head: {
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      alignItems: 'center',
      gap: spacing.sm,
      // The wordmark has room around it.
      marginRight: -spacing.sm,
    },
    foot: { flexDirection: 'row-reverse', alignItems: 'center' },
    gap: { flex: 1 },
  });
