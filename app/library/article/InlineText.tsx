/*
 * Turns a text with links into one flowing paragraph. The text is first passed through
 * `fromTheRight`, then cut into spans, and each span becomes either a plain string or a nested
 * text that can be pressed. The caller decides which links work: web links by a flag, article
 * links by giving a handler.
 */
import { toUiDigits } from 'domain/digits';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { openPage } from '@/core/navigation/openPage';
import { AppText } from '@/core/widgets/AppText';
import { fromTheRight } from '@/platform/readingOrder';
import { type ArticleSpan, articleInline } from './articleText';
import { type ReadingTextSize, readerTextStyle } from './readingPreferences';

export type InlineTextProps = {
  text: string;
  size: ReadingTextSize;
  /** Whether links to the web can be followed. */
  linksEnabled?: boolean;
  /** Without it, links to articles are plain text. */
  onOpenArticle?: (id: string) => void;
  style?: StyleProp<TextStyle>;
};

/** Running text with its links. */
export function InlineText({ text, size, linksEnabled, onOpenArticle, style }: InlineTextProps) {
  const styles = useThemedStyles(sheet);

  // Gives the spoken label and the action of a link, or undefined if the span has no target or its
  // kind of link is not enabled here. The words of a disabled link still appear, as plain text.
  function linkOf({ text: label, href, articleId }: ArticleSpan) {
    if (href && linksEnabled) return { label, follow: () => openPage(href) };
    // The spoken label adds that the link leads to an article in the app, which the visible words
    // do not say.
    if (articleId && onOpenArticle)
      return { label: `${label}، مقاله‌ای در کلوا`, follow: () => onOpenArticle(articleId) };
    return undefined;
  }

  return (
    <AppText style={[styles.text, readerTextStyle(size), style]}>
      {articleInline(fromTheRight(text)).map((span, index) => {
        const link = linkOf(span);
        // Digits are converted only in what is shown. The address and the article id are used as
        // they were written, or they would no longer match their targets.
        const shown = toUiDigits(span.text);
        if (!link) return shown;
        return (
          <Text
            // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of a text never move.
            key={index}
            role="link"
            aria-label={link.label}
            onPress={link.follow}
            style={styles.link}
          >
            {shown}
          </Text>
        );
      })}
    </AppText>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    text: { color: colors.home.ink },
    link: { color: colors.home.lilacInk, textDecorationLine: 'underline' },
  });
