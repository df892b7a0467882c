/*
 * Loads one help article by the id in the route and shows it with its action, a feedback box and
 * related articles. Until the article is there, the page shows the reading state in its place, and
 * once loading has ended without one, a button to the help page as well. The inner component runs
 * only with an article in hand; it notes the visit in the guide store and looks up related
 * articles in the catalog.
 */
import type { HelpArticle } from 'domain/api/help';
import { helpScreens, helpSections } from 'domain/help';
import { formatJalali } from 'domain/jalali';
import { router, useLocalSearchParams } from 'expo-router';
import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { useReadingResource } from '@/core/loading/useReadingResource';
import { openScreen } from '@/core/navigation/openScreen';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { ReadingState } from '@/core/widgets/ReadingState';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';
import { useGuide } from '@/guide/guideStore';
import { useMayOpen } from '@/guide/openHelp';
import { ArticleRows } from '../ArticleRows';
import { helpRepository } from '../helpRepository';
import { FeedbackBox } from './FeedbackBox';
import { HelpBody } from './HelpBody';

export function HelpArticleScreen() {
  const { id = '' } = useLocalSearchParams<{ id?: string }>();
  // Keeps the same function from render to render and makes a new one only when the id changes. An
  // inline function would look like a new resource each time.
  const load = useCallback(() => helpRepository.article(id), [id]);
  // The article decides what is drawn: once there is one, it stays on the page whatever loading
  // says. The title falls back to the general word for help while there is no article or its
  // section has no name.
  const { data: article, loading, retry } = useReadingResource(load);
  return (
    <JournalPage title={(article && helpSections[article.sectionId]) ?? 'راهنما'}>
      {article ? (
        <Article article={article} />
      ) : (
        <ReadingState
          loading={loading}
          error
          onRetry={retry}
          loadingTitle="در حال دریافت راهنما"
          errorTitle="این راهنما باز نشد"
          errorDetail="اتصال اینترنت را بررسی کن. اگر پیوند قدیمی است، شاید راهنما برداشته شده باشد."
        />
      )}
      {!article && !loading && (
        <View style={styles.button}>
          <JournalButton
            secondary
            label="رفتن به راهنما"
            onPress={() => router.replace('/(app)/help')}
          />
        </View>
      )}
    </JournalPage>
  );
}

/**
 * Kept apart from the screen because hooks can't be called conditionally: here the article is
 * certain, so its id can be noted and its fields read without checks.
 */
function Article({ article }: { article: HelpArticle }) {
  const text = useThemedStyles(sheet);
  // An article may point to a screen that is closed to a companion or during setup. Its action
  // button is then left out.
  const mayOpen = useMayOpen();
  // While the catalog is on its way or couldn't be read, the list is empty, and the related
  // section is left out without holding up the article.
  const { data: all = [] } = useReadingResource(helpRepository.catalog);
  const { id, title, summary, body, action, updatedAt } = article;
  // The order is the catalog's, not the article's: related ids b, a against a catalog of a, b, c
  // give a, b. Ids that the catalog lacks drop out.
  const related = all.filter((other) => article.related.includes(other.id));
  // Goes through getState so that this component doesn't subscribe to the store it writes to.
  // React takes what an effect returns for its cleanup, so noteViewedHelp must go on returning
  // nothing.
  useEffect(() => useGuide.getState().noteViewedHelp(id), [id]);
  return (
    <>
      <View style={styles.article}>
        <View style={styles.head}>
          <AppText role="heading" weight="bold" style={text.title}>
            {title}
          </AppText>
          <AppText style={text.summary}>{summary}</AppText>
          <AppText style={text.date}>{`به‌روزشده در ${formatJalali(new Date(updatedAt))}`}</AppText>
        </View>
        <View style={text.divider} />
        <HelpBody body={body} />
        {action && mayOpen(action.screen) && (
          <JournalButton
            label={action.label}
            onPress={() => openScreen(helpScreens[action.screen])}
          />
        )}
        <FeedbackBox id={id} />
      </View>
      {related.length > 0 && (
        <>
          <GroupLabel title="راهنماهای مرتبط" />
          <ArticleRows articles={related} />
        </>
      )}
    </>
  );
}

/**
 * Only spacing, so it is made once for the module; what needs the palette is in the sheet below.
 */
const styles = StyleSheet.create({
  button: { paddingHorizontal: spacing.xl },
  head: { gap: spacing.sm },
  article: { gap: spacing.lg, paddingHorizontal: spacing.xl, paddingTop: spacing.xl },
});

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    title: { ...readingTypography.hero, color: home.ink },
    summary: { ...readingTypography.body, color: home.muted },
    date: { ...readingTypography.caption, color: home.muted },
    divider: { height: StyleSheet.hairlineWidth, backgroundColor: home.line },
  });
