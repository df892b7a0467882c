import type { HelpArticle } from 'domain/api/help';
import { LinkRow } from '@/core/widgets/rows/LinkRow';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { openHelpArticle } from '@/guide/openHelp';

/** A card of help articles, each a press away. */
export const ArticleRows = ({ articles }: { articles: HelpArticle[] }) => (
  <SettingsCard>
    {articles.map(({ id, title, summary }, index) => (
      <LinkRow
        key={id}
        title={title}
        subtitle={summary}
        divided={index < articles.length - 1}
        onPress={() => openHelpArticle(id)}
      />
    ))}
  </SettingsCard>
);
