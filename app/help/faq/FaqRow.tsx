/*
 * Renders one question as a fold line, with the answer and a link to the full help article below
 * it when open. It holds no state: the parent says whether it is expanded and acts on the toggle,
 * which lets opening one row close another.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { UnderlinedLink } from '@/core/widgets/buttons/UnderlinedLink';
import { FoldLine } from '@/core/widgets/FoldLine';
import { openHelpArticle } from '@/guide/openHelp';
import type { FaqEntry } from './faqGroups';

type Props = { entry: FaqEntry; expanded: boolean; last: boolean; onToggle: () => void };

/** A question that opens its answer. */
export function FaqRow({ entry, expanded, last, onToggle }: Props) {
  const styles = useThemedStyles(sheet);
  // The divider belongs to the row above it, so the last one goes without and the card does not
  // end in a line. A closed row does not mount its answer at all.
  return (
    <View style={!last && styles.divided}>
      <FoldLine title={entry.question} open={expanded} onToggle={onToggle} />
      {expanded && (
        <View style={styles.answer}>
          <AppText style={styles.text}>{entry.answer}</AppText>
          <UnderlinedLink
            label="خواندن راهنمای کامل"
            onPress={() => openHelpArticle(entry.helpId)}
            style={styles.link}
          />
        </View>
      )}
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: home.line },
    answer: { paddingBottom: spacing.sm },
    text: { ...readingTypography.body, color: home.ink },
    link: { alignSelf: 'flex-end' },
  });
