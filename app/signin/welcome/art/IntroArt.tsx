/*
 * Picks the picture for a slide by its id from one table, so each id needs an entry there.
 */
import type { IntroSlide } from '../introSlides';
import { CycleArt } from './CycleArt';
import { InsightArt } from './InsightArt';
import { LogArt } from './LogArt';
import { PrivacyArt } from './PrivacyArt';

const pictures = { cycle: CycleArt, privacy: PrivacyArt, log: LogArt, insight: InsightArt };

export function IntroArt({ kind }: { kind: IntroSlide['id'] }) {
  const Picture = pictures[kind];
  return <Picture />;
}
