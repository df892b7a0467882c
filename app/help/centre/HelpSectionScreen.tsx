/*
 * Lists the help articles that belong to one section or deal with one screen, as told by the route
 * parameters. Both parameters are checked against the domain tables before use, then the shared
 * catalogue is filtered by them. An empty list gives way to the reading state, and the way to
 * contact support stays below either one.
 */
import {
  type HelpScreen,
  type HelpSection,
  helpScreens,
  helpSections,
  helpSummaries,
} from 'domain/help';
import { router, useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/core/design/tokens';
import { useReadingResource } from '@/core/loading/useReadingResource';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalIntro } from '@/core/widgets/journal/JournalIntro';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { ReadingState } from '@/core/widgets/ReadingState';
import { ArticleRows } from '../ArticleRows';
import { helpRepository } from '../helpRepository';
import { MoreHelp } from '../MoreHelp';

/**
 * Narrows a route parameter to a key of the table, or gives undefined. Only own keys count, so a
 * parameter such as "toString" is turned down although each object inherits it.
 */
const known = <Key extends string>(table: Record<Key, unknown>, key?: string): Key | undefined =>
  key !== undefined && Object.hasOwn(table, key) ? (key as Key) : undefined;

/** The articles of one section, or those about one screen. */
export function HelpSectionScreen() {
  const params = useLocalSearchParams<{ section?: string; screen?: string }>();
  const section = known<HelpSection>(helpSections, params.section);
  const screen = known<HelpScreen>(helpScreens, params.screen);
  const { data, loading, error, retry } = useReadingResource(helpRepository.catalog);
  // A known screen takes precedence over the section. An article can be about several screens but
  // sits in one section, hence the two kinds of test. Before the load there is no data, and the
  // list is simply empty.
  const articles = (data ?? []).filter((article) =>
    screen ? article.screens.includes(screen) : article.sectionId === section,
  );
  // Without a known section, the title speaks of the screen she came from.
  const title = section ? helpSections[section] : 'راهنمای این صفحه';
  // The button to the help centre needs data as well as an empty list, so it does not show during
  // a first load or after one that failed.
  return (
    <JournalPage title={title}>
      <JournalIntro
        title={title}
        subtitle={
          section ? helpSummaries[section] : 'راهنماهایی که کار با همین صفحه را توضیح می‌دهند.'
        }
      />
      {articles.length > 0 ? (
        <ArticleRows articles={articles} />
      ) : (
        <ReadingState
          loading={loading}
          error={error}
          onRetry={retry}
          loadingTitle="در حال دریافت راهنما"
          errorTitle="راهنما دریافت نشد"
          errorDetail="اتصال اینترنت را بررسی کن."
          title="هنوز راهنمایی برای اینجا نوشته نشده"
          detail="در صفحهٔ راهنما جست‌وجو کن یا به پشتیبانی پیام بده."
        />
      )}
      {data && articles.length === 0 && (
        <View style={styles.button}>
          <JournalButton
            secondary
            label="رفتن به راهنما"
            onPress={() => router.push('/(app)/help')}
          />
        </View>
      )}
      <MoreHelp
        ways={[{ label: 'پیام به پشتیبانی', onPress: () => router.push('/(app)/support-new') }]}
      />
    </JournalPage>
  );
}

const styles = StyleSheet.create({
  button: { paddingHorizontal: spacing.xl },
});
