import { dots as outlines } from '@/assets/branding/outlines.json';
import { spacing, splashArtwork } from '@/core/design/tokens';
import { track } from './track';

const { travel, scale, dotLift, dotDip, rippleScale, wordmark } = splashArtwork;

const soft = [0.22, 1, 0.36, 1] as const;
const bounce = [0.3, 0, 0.2, 1] as const;
const spread = [0.2, 0.7, 0.3, 1] as const;
const sweep = [0.33, 1, 0.68, 1] as const;

/** The colours bloom behind the symbol, one after another. */
export const glows = splashArtwork.glow.map((place, i) => {
  const phase = { start: 80 * i, duration: 1100, easing: soft };
  return {
    ...place,
    opacity: track({ ...phase, values: [0, 1] }),
    scale: track({ ...phase, values: [0.55, 1] }),
  };
});

/** Each dot hops, and where it lands a ring runs out from it. */
export const dots = splashArtwork.dots.map((centre, i) => {
  const hop = { start: 100 + 90 * i, duration: 620, easing: bounce, steps: 24 };
  const ring = { start: 520 + 90 * i, duration: 760, easing: spread };
  const places = [0, 0.42, 0.72, 0.86, 1];
  return {
    centre,
    outline: outlines[i],
    lift: track({ ...hop, places, values: [0, dotLift, dotDip, -1, 0] }),
    scale: track({ ...hop, places, values: [1, 1.16, 0.95, 1.01, 1] }),
    ringOpacity: track({ ...ring, places: [0, 0.12, 1], values: [0, 0.6, 0] }),
    ringScale: track({ ...ring, values: [0.9, rippleScale] }),
  };
});

const journey = { start: 640, duration: 780, easing: soft };

/** The symbol moves aside to where it stands in the word. */
export const symbol = {
  shift: track({ ...journey, values: [0, travel] }),
  scale: track({ ...journey, values: [1, scale] }),
};

const reveal = { start: 740, duration: 760 };

/** A window slides over the other letters, which keep their place: they appear from right to left. */
export const lettering = {
  window: track({ ...reveal, easing: sweep, values: [wordmark.width, 0] }),
  opacity: track({ ...reveal, easing: soft, places: [0, 0.4, 1], values: [0, 1, 1] }),
  shift: track({ ...reveal, easing: soft, values: [spacing.lg, 0] }),
};
