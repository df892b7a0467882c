/*
 * Turns the text of an article into views. The body is split into blocks by helpBlocks, Block
 * picks the layout by kind, and headings print their text directly while paragraphs, tips and list
 * items pass their parts to Running. A part with a helpId becomes a link that opens another
 * article.
 */
import { toUiDigits } from 'domain/digits';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { BodyDot } from '@/core/widgets/BodyDot';
import { Icon } from '@/core/widgets/icons';
import { openHelpArticle } from '@/guide/openHelp';
import { type HelpBlock, type HelpPart, helpBlocks } from './helpBlocks';

/**
 * The body is split again on each render, and nothing is kept between renders.
 */
export function HelpBody({ body }: { body: string }) {
  return (
    <View style={layout.blocks}>
      {helpBlocks(body).map((block, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the blocks of a text never move
        <Block key={index} block={block} />
      ))}
    </View>
  );
}

/**
 * A new kind of block needs its own case here, since whatever isn't named falls through to the
 * list and must have items.
 */
function Block({ block }: { block: HelpBlock }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  switch (block.kind) {
    case 'heading':
      return (
        <AppText role="heading" weight="bold" style={styles.heading}>
          {block.text}
        </AppText>
      );
    case 'paragraph':
      return <Running parts={block.parts} />;
    case 'tip':
      return (
        <View style={styles.tip}>
          <Icon name="idea" size={22} color={colors.home.lilacInk} />
          <View style={layout.beside}>
            <Running parts={block.parts} />
          </View>
        </View>
      );
    // Takes the kinds that carry items. Steps get a numbered badge, counted from 1 and written in
    // the digits of the interface, so index 0 shows as one; other lists get a dot.
    default:
      return (
        <View role="list" style={layout.items}>
          {block.items.map((parts, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the items of a text never move
            <View key={index} role="listitem" style={layout.item}>
              {block.kind === 'steps' ? (
                <View style={styles.badge}>
                  <AppText weight="bold" style={styles.number}>
                    {toUiDigits(index + 1)}
                  </AppText>
                </View>
              ) : (
                <BodyDot />
              )}
              <View style={layout.beside}>
                <Running parts={parts} />
              </View>
            </View>
          ))}
        </View>
      );
  }
}

/** One flowing text with the links in it. */
function Running({ parts }: { parts: HelpPart[] }) {
  // Links are texts nested in the outer text, not views beside it, so they wrap within the
  // sentence. Plain parts are bare strings, which take the outer style and need no key.
  const styles = useThemedStyles(sheet);
  return (
    <AppText style={styles.text}>
      {parts.map(({ text, helpId }, index) =>
        helpId ? (
          <AppText
            // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never move
            key={index}
            role="link"
            weight="medium"
            style={styles.link}
            onPress={() => openHelpArticle(helpId)}
          >
            {text}
          </AppText>
        ) : (
          toUiDigits(text)
        ),
      )}
    </AppText>
  );
}

/**
 * Holds no colours and so is made once, outside the theme. The flex on beside gives the text the
 * width left by the badge, dot or icon, so that long lines wrap there instead of running out of
 * the row.
 */
const layout = StyleSheet.create({
  blocks: { gap: spacing.lg },
  items: { gap: spacing.md },
  item: { flexDirection: 'row-reverse', gap: spacing.md },
  beside: { flex: 1 },
});

/**
 * A link repeats the body typography and ink of the text around it; the underline and its medium
 * weight are what set it apart. The number badge is 28 each way, smaller than the usual touch
 * size, as it isn't pressed.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    heading: { ...readingTypography.heading, marginTop: spacing.sm, color: home.ink },
    text: { ...readingTypography.body, color: home.ink },
    link: { ...readingTypography.body, textDecorationLine: 'underline', color: home.ink },
    tip: {
      flexDirection: 'row-reverse',
      gap: spacing.md,
      padding: spacing.lg,
      borderRadius: radius.md,
      backgroundColor: home.lilacSoft,
    },
    badge: {
      width: 28,
      height: 28,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: home.accentSoft,
    },
    number: { ...readingTypography.caption, textAlign: 'center', color: home.ink },
  });
