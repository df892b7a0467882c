import type { HelpArticle } from 'domain/api/help';
import { features } from '@/core/features';

const hidden = [
  { on: features.partner, sections: ['partner'], screens: ['partner', 'partner-link'], ids: [] },
  {
    on: features.assistant,
    sections: ['assistant'],
    screens: ['messages', 'assistant-settings'],
    ids: [],
  },
  { on: features.articleComments, sections: [], screens: [], ids: ['article-comments'] },
].filter(({ on }) => !on);

/** Help for features that this build leaves out would only confuse. */
export const isShown = ({ id, sectionId, screens }: HelpArticle): boolean =>
  !hidden.some(
    (feature) =>
      feature.sections.some((section) => section === sectionId) ||
      feature.ids.some((hiddenId) => hiddenId === id) ||
      screens.some((screen) => feature.screens.some((key) => key === screen)),
  );
