/*
 * Puts an error text, announced through its `alert` role, above an optional chip that offers a way
 * forward.
 */
import { StyleSheet, View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Chip } from '@/core/widgets/inputs/Chip';
import { assistantStyles } from './assistantStyles';

type Props = {
  /**
   * Shown word for word, so the caller has to pass a sentence meant for her.
   */
  text: string;
  /** What she can do about it. */
  action?: { label: string; disabled?: boolean; onPress: () => void };
};

/** Why something didn't work, said where she tried it. */
export function Failure({ text, action }: Props) {
  const assistant = useThemedStyles(assistantStyles);
  return (
    <View style={styles.block}>
      <AppText role="alert" style={assistant.error}>
        {text}
      </AppText>
      {action && <Chip {...action} />}
    </View>
  );
}

/**
 * Needs no palette, so it is created once for the module; the error colour comes from the themed
 * `assistantStyles`.
 */
const styles = StyleSheet.create({ block: { alignItems: 'flex-end', gap: spacing.sm } });
