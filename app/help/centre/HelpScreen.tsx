/*
 * Shows the help centre and switches between three bodies: a loading or error state while there
 * are no articles, search results once something is typed, and otherwise a front page. The trimmed
 * query decides this, and it also feeds the article search, the report of fruitless searches and
 * the lookup in the health library. Articles come from the repository's catalogue, with those it
 * already held standing in until the load delivers. The hero and the tip reset make way during a
 * search, while the emergency note stays in each state.
 */
import type { HelpArticle } from 'domain/api/help';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { useReadingResource } from '@/core/loading/useReadingResource';
import { AppText } from '@/core/widgets/AppText';
import { ReadingSearch } from '@/core/widgets/inputs/ReadingSearch';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { ReadingState } from '@/core/widgets/ReadingState';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';
import { ReadingRows } from '@/library/ReadingRows';
import { useContentSearch } from '@/library/useContentSearch';
import { ArticleRows } from '../ArticleRows';
import { EmergencyNote } from '../EmergencyNote';
import { HelpHero } from '../HelpHero';
import { helpRepository } from '../helpRepository';
import { searchHelp } from '../searchHelp';
import { SectionTiles } from './SectionTiles';
import { StarterCard } from './StarterCard';
import { TipReset } from './TipReset';
import { useMissReport } from './useMissReport';

/**
 * Caps on the rows drawn, applied after filtering or searching.
 */
const MOST_FREQUENT = 6;
const MOST_RESULTS = 12;
const MOST_READING = 3;

export function HelpScreen() {
  // The function itself is passed, so React calls it once on mount and the snapshot stays the same
  // over later renders.
  const [known] = useState(helpRepository.known);
  const [query, setQuery] = useState('');
  // The default applies only while data is undefined. With articles held from an earlier visit,
  // the page therefore opens filled and skips the loading state.
  const { data: articles = known, ...catalog } = useReadingResource(helpRepository.catalog);
  // Trimmed, so typing only spaces still counts as no search.
  const wanted = query.trim();
  const results = searchHelp(articles, wanted);
  // Takes the full number of hits, and the catalogue size too: with 0 articles loaded, finding
  // nothing says nothing about missing help.
  useMissReport(wanted, results.length, articles.length);
  return (
    <JournalPage title="راهنما">
      {!wanted && (
        <HelpHero icon="help" title="چطور کمکت کنیم؟" text="سؤالت را با کلمه‌های خودت بنویس." />
      )}
      <View style={styles.search}>
        <ReadingSearch label="مثلاً: ویرایش تاریخ پریود" query={query} onChange={setQuery} />
      </View>
      {articles.length === 0 ? (
        <ReadingState
          loading={catalog.loading}
          error={catalog.error}
          onRetry={catalog.retry}
          loadingTitle="در حال دریافت راهنما"
          errorTitle="راهنما دریافت نشد"
          errorDetail="اتصال اینترنت را بررسی کن."
        />
      ) : wanted ? (
        <Results articles={results} query={wanted} />
      ) : (
        <FrontPage articles={articles} />
      )}
      {!wanted && <TipReset />}
      <EmergencyNote />
    </JournalPage>
  );
}

function FrontPage({ articles }: { articles: HelpArticle[] }) {
  // Filters before cutting: with 9 popular articles the first 6 in catalogue order appear, and
  // with none the heading goes too.
  const frequent = articles.filter(({ popular }) => popular).slice(0, MOST_FREQUENT);
  return (
    <>
      {frequent.length > 0 && (
        <>
          <GroupLabel title="پرسش‌های پرتکرار" />
          <ArticleRows articles={frequent} />
        </>
      )}
      <StarterCard />
      <SectionTiles articles={articles} />
    </>
  );
}

/**
 * The count is that of all hits, though the list stops at 12: 30 hits read as 30 above 12 rows.
 * The health reading follows in both cases, so a search without help articles can still lead
 * somewhere.
 */
function Results({ articles, query }: { articles: HelpArticle[]; query: string }) {
  const text = useThemedStyles(sheet);
  return (
    <>
      {articles.length === 0 ? (
        <View aria-live="polite" style={styles.none}>
          <AppText weight="semibold" style={text.title}>
            راهنمایی با این کلمه‌ها پیدا نشد
          </AppText>
          <AppText style={text.muted}>
            کلمهٔ کوتاه‌تری امتحان کن، مثلاً «پریود». جست‌وجویت برای نوشتن راهنماهای تازه ثبت می‌شود.
          </AppText>
        </View>
      ) : (
        <>
          <AppText
            aria-live="polite"
            style={[text.muted, styles.count]}
          >{`${articles.length} راهنما پیدا شد`}</AppText>
          <ArticleRows articles={articles.slice(0, MOST_RESULTS)} />
        </>
      )}
      <HealthReading query={query} />
    </>
  );
}

/** She may have asked about her health here: what the library has on it. */
function HealthReading({ query }: { query: string }) {
  const { data } = useContentSearch(query);
  // Covers both a search without data yet and one without entries, so the heading never stands
  // alone.
  if (!data?.entries.length) return null;
  return (
    <>
      <GroupLabel title="در مطالب سلامت" />
      <View style={styles.reading}>
        <ReadingRows entries={data.entries.slice(0, MOST_READING)} finished={new Set()} />
      </View>
    </>
  );
}

/**
 * Spacing only, so these are built once; colours depend on the palette and come from the themed
 * sheet below.
 */
const styles = StyleSheet.create({
  search: { marginHorizontal: spacing.xl },
  none: { gap: spacing.sm, padding: spacing.xl },
  reading: { marginHorizontal: spacing.xl },
  count: { marginTop: spacing.lg, marginHorizontal: spacing.xl },
});

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    title: { ...readingTypography.body, color: home.ink },
    muted: { ...readingTypography.caption, color: home.muted },
  });
