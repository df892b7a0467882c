/*
 * Turns a conversation's summary into a `ListRow` that opens it by id. The helpers below build the
 * detail line from whatever the summary holds. The row and its helpers measure against the same
 * `now` from the caller, so the icon's colour, the follow-up text and the day shown agree with
 * each other.
 */
import type { AssistantJourneyState, AssistantThreadSummary } from 'domain/api/assistant';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { assistantDay } from './days';
import { ListRow } from './ListRow';

type Props = {
  thread: AssistantThreadSummary;
  /** The moment, in ms, against which its days are told. */
  now: number;
  divided?: boolean;
};

/** One of her kept conversations. */
export function ThreadRow({ thread, now, divided }: Props) {
  const { home } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  const { id, title, updatedAt, followUpAt, hasDocument } = thread;
  // A follow-up falling exactly on `now` counts as due. `followUpText` makes the same comparison,
  // so the accented icon and the text about the time having come appear together; change both or
  // neither.
  const isDue = followUpAt !== null && Date.parse(followUpAt) <= now;
  return (
    <ListRow
      lead={
        <Icon
          name={hasDocument ? 'note' : followUpAt ? 'history' : 'assistant'}
          size={22}
          color={isDue ? home.accent : home.muted}
        />
      }
      title={title}
      detail={
        <View style={styles.line}>
          {hasDocument && <View style={styles.dot} />}
          <AppText numberOfLines={1} style={styles.detail}>
            {threadDetail(thread, now)}
          </AppText>
        </View>
      }
      meta={assistantDay(updatedAt, now)}
      trailing={null}
      divided={divided}
      label={`ادامه ${title}`}
      onPress={() => router.push({ pathname: '/(app)/conversation', params: { id } })}
    />
  );
}

/**
 * Yields undefined for a status not listed here, which `threadDetail` then drops from the line.
 */
const journeyText = ({ status, step }: AssistantJourneyState): string | undefined =>
  ({
    active: `ادامه از مرحلهٔ ${step}`,
    completed: 'تمام‌شده',
    cancelled: 'بسته‌شده',
    unavailable: 'منبع در دسترس نیست',
  })[status];

/**
 * A follow-up later on the same Tehran day isn't due yet: `assistantDay` then gives the word for
 * today instead of a date.
 */
function followUpText(followUpAt: string, now: number): string {
  if (Date.parse(followUpAt) <= now) return 'زمان پیگیری رسیده';
  return `پیگیری ${assistantDay(followUpAt, now)}`;
}

const threadDetail = (
  { pinned, journey, followUpAt, preview }: AssistantThreadSummary,
  now: number,
): string =>
  [
    pinned && 'سنجاق‌شده',
    journey && journeyText(journey),
    followUpAt && followUpText(followUpAt, now),
    preview,
  ]
    .filter(Boolean)
    .join(' · ');

/**
 * `flex: 1` on the text bounds its width beside the dot, so a long detail is shortened inside the
 * row.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    line: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    dot: { width: 6, height: 6, borderRadius: radius.pill, backgroundColor: home.accent },
    detail: { ...readingTypography.caption, flex: 1, color: home.muted },
  });
