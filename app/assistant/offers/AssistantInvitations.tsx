/*
 * Shows the conversations suggested for today, either as a full list or, in compact mode, as the
 * first one alone. An outer gate renders nothing until an inbox is there and `offersJourneys`
 * accepts it. The inner component then takes the inbox threads through `useAssistantOffers` and
 * draws a loading or error state, an empty text or the rows. Pressing a row either returns to the
 * conversation already under way or starts a new one from the journey's topic and prompt.
 */
import type { AssistantInbox } from 'domain/api/assistant';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { ReadingSection } from '@/core/widgets/ReadingSection';
import { ReadingState } from '@/core/widgets/ReadingState';
import { offersJourneys } from '../data/readiness';
import { assistantStyles } from '../kit/assistantStyles';
import { ListRow } from '../kit/ListRow';
import { journeyStart, openConversation } from '../openConversation';
import type { AssistantOffer } from './offers';
import { useAssistantOffers } from './useAssistantOffers';

type Props = {
  inbox: AssistantInbox | undefined;
  /** The first offer alone, and nothing at all without one. */
  compact?: boolean;
};

/** Conversations that fit her day. */
export const AssistantInvitations = ({ inbox, compact = false }: Props) =>
  inbox && offersJourneys(inbox) && <Offers inbox={inbox} compact={compact} />;

/**
 * Kept apart from the gate above so that its hooks run only once an inbox exists, which lets it
 * read `inbox.threads` without a check.
 */
function Offers({ inbox, compact }: { inbox: AssistantInbox; compact: boolean }) {
  const assistant = useThemedStyles(assistantStyles);
  const styles = useThemedStyles(sheet);
  const { offers, loading, error, refresh } = useAssistantOffers(inbox.threads);
  // The hook returns no offers while loading or after an error, so compact mode shows neither
  // state: the whole block, title included, stays away until there is an offer. The return has to
  // follow the hooks, whose order must not change between renders.
  if (compact && offers.length === 0) return null;
  const shown = compact ? offers.slice(0, 1) : offers;

  const open = ({ id, threadId }: AssistantOffer) => {
    // A `threadId` is set only for a journey still active, so this continues it and sends no
    // prompt again.
    if (threadId) router.push({ pathname: '/(app)/conversation', params: { id: threadId } });
    else {
      const entry = compact ? 'today' : 'messages';
      // The inbox goes along because its history setting decides whether the new conversation is
      // temporary.
      openConversation({ ...journeyStart(id), entry }, inbox);
    }
  };

  return (
    <View>
      <ReadingSection title={compact ? 'گفت‌وگوی پیشنهادی امروز' : 'برای امروز تو'} />
      {!compact && (
        <AppText style={assistant.caption}>
          انتخاب موضوع روی گوشی انجام می‌شود. با تغییر ثبت‌ها، پیشنهادها هم تغییر می‌کنند.
        </AppText>
      )}
      {loading || error ? (
        <ReadingState
          loading={loading}
          error={error}
          loadingTitle="دریافت گفت‌وگوها"
          errorTitle="پیشنهادهای مربوط به ثبت‌ها دریافت نشدند."
          errorDetail=""
          onRetry={refresh}
        />
      ) : shown.length === 0 ? (
        <AppText style={assistant.muted}>
          پیشنهاد تازه‌ای برای امروز نیست. از موضوع‌های گفت‌وگو انتخاب کن.
        </AppText>
      ) : (
        <View style={styles.card}>
          {shown.map((offer, index) => (
            <ListRow
              key={offer.id}
              title={offer.title}
              detail={offer.reason}
              trailing={
                <AppText weight="medium" style={styles.mark}>
                  {offer.threadId ? 'ادامه' : 'تازه'}
                </AppText>
              }
              divided={index < shown.length - 1}
              onPress={() => open(offer)}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    card: {
      marginTop: spacing.sm,
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.lg,
      backgroundColor: home.surface,
    },
    mark: {
      ...readingTypography.meta,
      paddingHorizontal: spacing.md,
      borderRadius: radius.pill,
      overflow: 'hidden',
      backgroundColor: home.sageSoft,
      color: home.sageInk,
    },
  });
