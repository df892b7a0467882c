/*
 * Turns the text of an article into native views. `articleBlocks` splits the body, `Block` picks a
 * component for each piece by its `kind`, and `List` draws bullets and numbered steps alike. The
 * reader's text settings travel down unchanged as `inline`, so that paragraphs, callouts and list
 * items look and behave the same.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { ArticleCallout } from './ArticleCallout';
import { ArticleTable } from './ArticleTable';
import { type ArticleBlock, articleBlocks } from './articleText';
import { InlineText, type InlineTextProps } from './InlineText';
import { readerTextStyle } from './readingPreferences';

/**
 * Takes all that `InlineText` needs except `text`, which each block supplies for itself.
 */
type Props = { body: string } & Omit<InlineTextProps, 'text'>;

/** A piece of an article, drawn block by block. */
export function ArticleBody({ body, ...inline }: Props) {
  return (
    <View style={styles.blocks}>
      {articleBlocks(body).map((block, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the blocks of a text never move.
        <Block key={index} block={block} inline={inline} />
      ))}
    </View>
  );
}

type BlockProps = { block: ArticleBlock; inline: Omit<InlineTextProps, 'text'> };

/**
 * The switch narrows the block's type, so every component gets just the fields of its own kind.
 */
function Block({ block, inline }: BlockProps) {
  switch (block.kind) {
    case 'paragraph':
      return <InlineText text={block.text} {...inline} />;
    case 'heading':
      // Headings take the reader's chosen size but are drawn as they are, without `InlineText`.
      return (
        <AppText
          role="heading"
          weight="bold"
          style={[readerTextStyle(inline.size), styles.heading]}
        >
          {block.text}
        </AppText>
      );
    case 'table':
      return <ArticleTable {...block} />;
    // The text goes in twice: spread with the block for the spoken label, and as the drawn child.
    case 'callout':
      return (
        <ArticleCallout {...block}>
          <InlineText text={block.text} {...inline} />
        </ArticleCallout>
      );
    // Bullets and steps land here. `List` accepts only these two kinds, so TypeScript rejects a
    // new kind that has no case above.
    default:
      return <List {...block} inline={inline} />;
  }
}

type ListProps = {
  kind: 'bullets' | 'steps';
  items: string[];
  inline: BlockProps['inline'];
};

/**
 * Each item is a mark beside its text. Steps are numbered from their place, so the item at index 0
 * shows 1.
 */
function List({ kind, items, inline }: ListProps) {
  const marks = useThemedStyles(sheet);
  const { fontScale } = useWindowDimensions();
  // The mark's box is as high as one drawn line, so centring in it sets the mark level with the
  // first line even when the item wraps. A line height of 30 at a font scale of 1.5 gives 45.
  const firstLine = { height: readerTextStyle(inline.size).lineHeight * fontScale };
  return (
    <View role="list" style={styles.items}>
      {items.map((text, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the items of a text never move.
        <View key={index} role="listitem" style={styles.item}>
          <View style={[styles.mark, firstLine]}>
            {kind === 'bullets' ? (
              <View style={marks.dot} />
            ) : (
              <View style={marks.badge}>
                <AppText weight="bold" style={marks.number}>
                  {index + 1}
                </AppText>
              </View>
            )}
          </View>
          <InlineText text={text} {...inline} style={styles.itemText} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: spacing.md },
  heading: { marginTop: spacing.xs },
  items: { gap: spacing.sm },
  item: { flexDirection: 'row-reverse', gap: spacing.md },
  mark: { justifyContent: 'center' },
  itemText: { flex: 1 },
});

/**
 * The badge has only least sizes, so it can grow with a scaled number.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    dot: {
      width: 8,
      height: 8,
      borderRadius: radius.pill,
      backgroundColor: colors.home.accent,
    },
    badge: {
      minWidth: 24,
      minHeight: 24,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: colors.home.accentSoft,
    },
    number: { fontSize: 13, lineHeight: 24, textAlign: 'center', color: colors.home.ink },
  });
