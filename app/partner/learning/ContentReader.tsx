import { View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { ArticleBody } from '@/library/article/ArticleBody';
import { showDialog } from '@/platform/dialogs';
import { openLink } from '@/platform/openLink';
import { partnerStyles } from '../partnerStyles';
import { PollReader } from './PollReader';
import { type PartnerEntry, partnerContent } from './partnerContent';
import { QuizReader } from './QuizReader';
import { SlideReader } from './SlideReader';

type Props = { entry: PartnerEntry; onArticle: (id: string) => void };

/** An entry with the article it belongs to and what that rests on. */
export function ContentReader({ entry, onArticle }: Props) {
  const articleId = entry.kind === 'article' ? entry.id : entry.articleId;
  return (
    <>
      <Content entry={entry} onArticle={onArticle} />
      {entry.kind !== 'article' && (
        <JournalCard>
          <JournalButton secondary label="مقالهٔ مرتبط" onPress={() => onArticle(articleId)} />
        </JournalCard>
      )}
      <Sources articleId={articleId} />
    </>
  );
}

function Content({ entry, onArticle }: Props) {
  switch (entry.kind) {
    case 'article':
      return (
        <JournalCard>
          <ArticleBody
            // The opening heading is one among others here: nothing folds.
            body={entry.bodyMarkdown.replace(/^## /gm, '### ')}
            size="normal"
            onOpenArticle={onArticle}
          />
        </JournalCard>
      );
    case 'story':
      return <SlideReader slides={entry.slides} />;
    case 'quiz':
      return <QuizReader questions={entry.questions} />;
    default:
      return <PollReader poll={entry} />;
  }
}

function Sources({ articleId }: { articleId: string }) {
  const text = useThemedStyles(partnerStyles);
  const sources = partnerContent.sources(articleId);
  if (sources.length === 0) return null;
  const open = (url: string) => {
    if (!url.startsWith('https://')) return;
    openLink(url).catch(() => showDialog({ title: 'پیوند باز نشد', message: 'دوباره تلاش کن.' }));
  };
  return (
    <JournalCard>
      <View style={text.column}>
        <AppText role="heading" weight="bold" style={text.heading}>
          منابع مطلب
        </AppText>
        {sources.map(({ id, title, url }) => (
          <JournalButton key={id} secondary label={title} onPress={() => open(url)} />
        ))}
      </View>
    </JournalCard>
  );
}
