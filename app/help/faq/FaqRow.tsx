import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { Icon } from '@/core/icons';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';
import { openHelpArticle } from '../guide/openHelp';
import type { FaqEntry } from './faqGroups';

type Props = { entry: FaqEntry; expanded: boolean; last: boolean; onToggle: () => void };

/** A question that opens its answer. */
export function FaqRow({ entry, expanded, last, onToggle }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View style={!last && styles.divided}>
      <Pressable
        role="button"
        aria-label={entry.question}
        aria-expanded={expanded}
        onPress={onToggle}
        style={({ pressed }) => [styles.question, pressed && styles.pressed]}
      >
        <AppText weight="semibold" style={styles.questionText}>
          {entry.question}
        </AppText>
        <Icon name={expanded ? 'openUp' : 'dropDown'} size={18} color={colors.home.muted} />
      </Pressable>
      {expanded && (
        <View style={styles.answer}>
          <AppText style={styles.text}>{entry.answer}</AppText>
          <Press
            label="خواندن راهنمای کامل"
            onPress={() => openHelpArticle(entry.helpId)}
            style={styles.link}
          >
            <AppText style={styles.linkText}>خواندن راهنمای کامل</AppText>
          </Press>
        </View>
      )}
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: home.line },
    question: {
      minHeight: 60,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.sm,
    },
    pressed: { opacity: 0.7 },
    questionText: { ...readingTypography.body, flex: 1, color: home.ink },
    answer: { paddingBottom: spacing.sm },
    text: { ...readingTypography.body, color: home.ink },
    link: { minHeight: 44, alignSelf: 'flex-end', justifyContent: 'center' },
    linkText: {
      ...readingTypography.caption,
      textDecorationLine: 'underline',
      color: home.ink,
    },
  });
