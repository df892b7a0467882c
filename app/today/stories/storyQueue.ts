import type { Story, StorySlide } from 'domain/api/content';
import { articleIdPattern, isStoryScreen } from 'domain/content';
import type { Href } from 'expo-router';
import { features } from '@/core/features';
import { fallbackStory } from './fallbackStory';

/** A place in the queue: which story, and which slide of it. */
export type StorySpot = { story: number; slide: number };

export function storyQueue(stories: Story[], ids: string[]): Story[] {
  const queue = ids.flatMap((id) => stories.find((story) => story.id === id) ?? []);
  return queue.length > 0 ? queue : [fallbackStory];
}

export const storySpot = (queue: Story[], id: string | undefined): StorySpot => ({
  story: Math.max(
    0,
    queue.findIndex((story) => story.id === id),
  ),
  slide: 0,
});

export function nextSpot(queue: Story[], spot: StorySpot): StorySpot | undefined {
  const slides = queue[spot.story]?.slides.length ?? 0;
  if (spot.slide + 1 < slides) return { ...spot, slide: spot.slide + 1 };
  return jumpSpot(queue, spot, 1);
}

export function previousSpot(queue: Story[], spot: StorySpot): StorySpot | undefined {
  return spot.slide > 0 ? { ...spot, slide: spot.slide - 1 } : jumpSpot(queue, spot, -1);
}

export function jumpSpot(queue: Story[], spot: StorySpot, step: 1 | -1): StorySpot | undefined {
  const story = spot.story + step;
  return queue[story] ? { story, slide: 0 } : undefined;
}

/** How long a slide stays, in ms: long enough to read it. */
export function slideDuration({ heading, body, image }: StorySlide): number {
  if (image) return 7000;
  return Math.max(5000, Math.min(15_000, 3000 + 60 * (heading.length + body.length)));
}

/** The screen or article that a slide leads to, if it may. */
export function storyLinkTarget(link: StorySlide['link']): Href | undefined {
  if (!link) return undefined;
  if (link.kind === 'article')
    return articleIdPattern.test(link.articleId)
      ? { pathname: '/(app)/article', params: { id: link.articleId } }
      : undefined;
  if (!isStoryScreen(link.screen)) return undefined;
  if (link.screen === '/(app)/conversation' && !features.assistant) return undefined;
  return link.screen;
}
