/*
 * Works out the top of a bubble next to a highlighted hole, using only the part of the hole that
 * lies within the usable height.
 */
import type { Rect } from './spotlight';

const SPOTLIGHT_GAP = 12;
const EDGE = 8;
const INSIDE = 16;

type Placement = { side: 'below' | 'above' | 'inside'; top: number };

/** Puts the bubble where the hole leaves most room, and into the hole when there is none. */
export function placeBubble(
  hole: Rect,
  host: Rect,
  insets: { top: number; bottom: number },
  height: number,
): Placement {
  // The inset counts only as far as it overlaps the host: an inset of 30 over a host starting at
  // 10 leaves 20, plus the edge.
  const minTop = Math.max(0, insets.top - host.y) + EDGE;
  const maxBottom = host.height - insets.bottom - EDGE;
  const visibleTop = Math.max(hole.y, minTop);
  const visibleBottom = Math.min(hole.y + hole.height, maxBottom);
  const below = maxBottom - visibleBottom - SPOTLIGHT_GAP;
  const above = visibleTop - SPOTLIGHT_GAP - minTop;

  if (below >= height && (below >= above || above < height))
    return { side: 'below', top: visibleBottom + SPOTLIGHT_GAP };
  if (above >= height) return { side: 'above', top: visibleTop - SPOTLIGHT_GAP - height };
  // A bubble taller than the visible hole is stopped at minTop.
  return { side: 'inside', top: Math.max(minTop, visibleBottom - INSIDE - height) };
}
