import type { Story } from 'domain/api/content';
import { tehranDateKey } from 'domain/dateKeys';
import { router, useIsFocused } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { useHardwareBack } from '@/platform/hardwareBack';
import { StoryPlayer } from './player/StoryPlayer';
import { useStoryHistory } from './storyHistory';
import {
  jumpSpot,
  nextSpot,
  previousSpot,
  type StorySpot,
  slideDuration,
  storyLinkTarget,
  storySpot,
} from './storyQueue';

type Props = {
  /** Never empty. */
  queue: Story[];
  startId: string | undefined;
  /** The day as it is read. */
  date: string;
  /** The stories could not be loaded. */
  offline: boolean;
  onRetry: () => void;
};

/** Walks through the queue; the player only reports what her finger or the time wants. */
export function StoryReader({ queue, startId, date, offline, onRetry }: Props) {
  const focused = useIsFocused();
  const [spot, setSpot] = useState(() => storySpot(queue, startId));
  const story = queue[spot.story] ?? (queue[0] as Story);
  const index = Math.min(spot.slide, story.slides.length - 1);
  const panel = story.slides[index];
  useReadRecord(story, index);
  useHardwareBack(leaveScreen);
  if (!panel) return null;

  const moveOrLeave = (next: StorySpot | undefined) => (next ? setSpot(next) : leaveScreen());
  const moveOrStay = (next: StorySpot | undefined) => next && setSpot(next);
  const target = storyLinkTarget(panel.link);
  const ends = index === story.slides.length - 1;
  const { articleId } = story;

  return (
    <StoryPlayer
      story={story}
      index={index}
      panel={panel}
      duration={slideDuration(panel)}
      title={story.title}
      date={date}
      paused={!focused}
      swipeUp={
        target && panel.link
          ? { label: panel.link.label, onOpen: () => router.push(target) }
          : undefined
      }
      notice={
        offline
          ? {
              text: 'یادداشت‌های امروز دریافت نشد. یک یادداشت عمومی نشان داده شده است.',
              retry: onRetry,
            }
          : undefined
      }
      actions={
        ends && !target && !panel.image && articleId
          ? [
              {
                label: 'خواندن مقالهٔ کامل',
                onPress: () =>
                  router.push({ pathname: '/(app)/article', params: { id: articleId } }),
              },
            ]
          : []
      }
      onNext={() => moveOrLeave(nextSpot(queue, spot))}
      onPrevious={() => moveOrStay(previousSpot(queue, spot))}
      onNextStory={() => moveOrLeave(jumpSpot(queue, spot, 1))}
      onPreviousStory={() => moveOrStay(jumpSpot(queue, spot, -1))}
      onClose={() => leaveScreen()}
    />
  );
}

type ReadRecord = { id: string; topics: string[]; furthest: number; reachable: number };

/** Remembers which stories she saw and how far she read each. */
function useReadRecord(story: Story, index: number) {
  const record = useRef<ReadRecord>(undefined);

  useEffect(() => useStoryHistory.getState().markSeen(story.id), [story.id]);

  useEffect(() => {
    const held = record.current;
    if (held?.id === story.id) {
      held.furthest = Math.max(held.furthest, index);
      return;
    }
    if (held) report(held);
    const { id, topics, slides } = story;
    record.current = { id, topics, furthest: index, reachable: slides.length };
  }, [story, index]);

  useEffect(
    () => () => {
      if (record.current) report(record.current);
      record.current = undefined;
    },
    [],
  );
}

function report({ topics, furthest, reachable }: ReadRecord) {
  useStoryHistory.getState().markRead(topics, furthest, reachable, tehranDateKey());
}
