/*
 * Renders a titled section of the report and hands its view to the surrounding screen through a
 * context. The context's default does nothing, so a chapter also renders without a provider.
 */
import { createContext, type ReactNode, use } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { reportStyles } from './reportStyles';

/** How a chapter shows the screen around it where it stands. */
export const ChapterContext = createContext<(id: string, view: View | null) => void>(() => {});

type Props = { id: string; title: string; hint?: string; children: ReactNode };

export function ReportChapter({ id, title, hint, children }: Props) {
  // React calls the ref with null on unmount, and also between renders when the callback is a new
  // function. A provided function must therefore accept null, and the same id again.
  const register = use(ChapterContext);
  const report = useThemedStyles(reportStyles);
  const styles = useThemedStyles(sheet);
  return (
    <View ref={(view) => register(id, view)} style={styles.chapter}>
      <View style={report.between}>
        <AppText weight="bold" role="heading" style={styles.title}>
          {title}
        </AppText>
        {hint && (
          <AppText numberOfLines={1} style={[report.tiny, styles.hint]}>
            {hint}
          </AppText>
        )}
      </View>
      {children}
    </View>
  );
}

/**
 * A long hint shrinks and is cut to one line.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    chapter: { gap: spacing.md },
    title: { ...homeTypography.heading, color: home.ink },
    hint: { flexShrink: 1 },
  });
