/*
 * Lays out a page as a header, scrolling content and a fixed footer inside JournalFrame. The
 * detail prop picks between two headers, which take the same title and actions. Header and footer
 * are siblings of the ScrollView, so they stay put while the children move.
 */
import type { ReactNode, Ref } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { spacing } from '@/core/design/tokens';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { DetailHeader } from '../DetailHeader';
import { JournalFrame } from './JournalFrame';
import { JournalHeader } from './JournalHeader';

type Props = {
  title: string;
  /**
   * Left out, a detail page falls back to leaveScreen, while JournalHeader is handed the undefined
   * as it is.
   */
  onClose?: () => void;
  actions?: ReactNode;
  /** Headed like the pages behind the settings. */
  detail?: boolean;
  children: ReactNode;
  /** Of what scrolls. */
  style?: StyleProp<ViewStyle>;
  /**
   * Gives the caller the ScrollView itself, to scroll it from outside.
   */
  scroller?: Ref<ScrollView>;
  /** Stays below what scrolls. */
  footer?: ReactNode;
};

/** A screen with a header and all the rest scrolling under it. */
export function JournalPage(props: Props) {
  const { title, onClose, actions, detail, children, style, scroller, footer } = props;
  return (
    <JournalFrame>
      {detail ? (
        <DetailHeader title={title} action={actions} onBack={onClose ?? leaveScreen} />
      ) : (
        <JournalHeader title={title} actions={actions} onClose={onClose} />
      )}
      <ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, style]}
      >
        {children}
      </ScrollView>
      {footer}
    </JournalFrame>
  );
}

/**
 * Comes before the caller's style in the list, so a paddingBottom given there replaces this one.
 */
const styles = StyleSheet.create({ content: { paddingBottom: spacing.xxl } });
