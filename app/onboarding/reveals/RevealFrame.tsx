import { type ReactElement, type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { announce } from '@/platform/announce';
import { StepFrame } from '../kit/StepFrame';

type Props = {
  header: ReactElement;
  /** At the right and the left above the content. */
  captions: [string, string];
  actions: ReactElement;
  children: ReactNode;
};

/** What both reveals share: the step's header, a scrolling page and the bar at its foot. */
export function RevealFrame({ header, captions, actions, children }: Props) {
  const styles = useThemedStyles(sheet);
  const [subject] = captions;
  useEffect(() => announce(subject), [subject]);
  return (
    <StepFrame>
      {header}
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View style={styles.captions}>
          {captions.map((caption) => (
            <AppText key={caption} style={styles.caption}>
              {caption}
            </AppText>
          ))}
        </View>
        {children}
      </ScrollView>
      {actions}
    </StepFrame>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    content: { padding: spacing.xl, gap: spacing.lg },
    captions: { flexDirection: 'row-reverse', justifyContent: 'space-between' },
    caption: { ...readingTypography.caption, color: colors.home.muted },
  });
