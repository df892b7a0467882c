import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { Sheet } from '@/core/widgets/sheets/Sheet';
import { type HintId, hints } from './hints';
import { openHelpArticle } from './openHelp';

/** A small button beside what may raise a question, with the short answer behind it. */
export function HelpHint({ id, label }: { id: HintId; label?: string }) {
  const { colors } = useTheme();
  const [open, setOpen] = useState(false);
  return (
    <>
      <Press
        label={label ?? `توضیح: ${hints[id].title}`}
        hitSlop={8}
        onPress={() => setOpen(true)}
        style={styles.button}
      >
        <Icon name="help" size={20} color={colors.home.muted} />
      </Press>
      {open && <GuideSheet id={id} onClose={() => setOpen(false)} />}
    </>
  );
}

function GuideSheet({ id, onClose }: { id: HintId; onClose: () => void }) {
  const text = useThemedStyles(sheet);
  const { title, body, helpId } = hints[id];
  const readOn = () => {
    onClose();
    openHelpArticle(helpId);
  };
  return (
    <Sheet icon="help" title={title} onClose={onClose}>
      <View style={styles.content}>
        <AppText style={text.body}>{body}</AppText>
        <JournalButton label="خواندن راهنمای کامل" onPress={readOn} />
        <JournalButton secondary label="متوجه شدم" onPress={onClose} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  content: { gap: spacing.md },
});

const sheet = (colors: Palette) =>
  StyleSheet.create({
    body: { ...readingTypography.body, color: colors.home.ink },
  });
