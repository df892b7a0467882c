import { router } from 'expo-router';
import { type RefObject, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { ArticleBody } from './ArticleBody';
import { ArticleContents } from './ArticleContents';
import { articleSections } from './articleText';
import { readerTitleStyle, useReadingTextSize } from './readingPreferences';

/** The one section whose links lead out of the app. */
const SOURCES = 'منابع';

const openArticle = (id: string) => router.push({ pathname: '/(app)/article', params: { id } });

type Props = { body: string; page: RefObject<ScrollView | null> };

/** The sections, with a table of contents that leads to each of them on the page around it. */
export function ArticleSections({ body, page }: Props) {
  const styles = useThemedStyles(sheet);
  const size = useReadingTextSize();
  const drawn = useRef(new Map<string, View | null>());
  // Asked only now: the open table of contents has moved them all.
  const goTo = (section: string) =>
    page.current?.scrollTo({ y: drawn.current.get(section)?.offsetTop ?? 0, animated: true });
  const sections = articleSections(body);
  return (
    <>
      <ArticleContents titles={sections.map((section) => section.title)} onGoTo={goTo} />
      {sections.map((section, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: two headings may read the same.
          key={index}
          ref={(view) => void drawn.current.set(section.title, view)}
        >
          <AppText role="heading" weight="bold" style={[readerTitleStyle(size), styles.heading]}>
            {section.title}
          </AppText>
          <ArticleBody
            body={section.body}
            size={size}
            linksEnabled={section.title === SOURCES}
            onOpenArticle={openArticle}
          />
        </View>
      ))}
    </>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    heading: { marginTop: spacing.lg, marginBottom: spacing.sm, color: colors.home.ink },
  });
