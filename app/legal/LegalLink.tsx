/*
 * Draws a document's name as an underlined link within small print; pressing it pushes the
 * `/legal` route with the document in `doc`.
 */
import { router } from 'expo-router';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Press } from '@/core/widgets/Press';
import { type LegalDocument, legalDocumentTitles } from './legalDocuments';

/**
 * Without a `title` the link shows the document's own; either way the same words go into the
 * spoken label.
 */
type Props = Pick<ComponentProps<typeof AppText>, 'style' | 'weight'> & {
  document: LegalDocument;
  title?: string;
};

/** Opens a legal document from a line of small print. */
export const LegalLink = ({
  document,
  title = legalDocumentTitles[document],
  style,
  weight,
}: Props) => (
  <Press
    role="link"
    label={`باز کردن ${title} کلوا`}
    onPress={() => router.push({ pathname: '/legal', params: { doc: document } })}
    style={styles.link}
  >
    <AppText weight={weight} style={[style, styles.text]}>
      {title}
    </AppText>
  </Press>
);

/**
 * `text` comes after the caller's style, so the underline stays whatever that style says.
 */
const styles = StyleSheet.create({
  link: { minHeight: 44, paddingHorizontal: spacing.sm, justifyContent: 'center' },
  text: { textDecorationLine: 'underline' },
});
