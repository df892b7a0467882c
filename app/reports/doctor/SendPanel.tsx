import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { reportStyles } from '../kit/reportStyles';
import type { Composer, SendKind } from './useComposer';

/** The three ways in which the report leaves the phone, all by her own hand. */
export function SendPanel({ composer }: { composer: Composer }) {
  const { colors } = useTheme();
  const report = useThemedStyles(reportStyles);
  const styles = useThemedStyles(sheet);
  const { sections, busy, message, send } = composer;
  const action = (kind: SendKind) => ({
    busy: busy === kind,
    disabled: sections.size === 0 || busy !== undefined,
    onPress: () => send(kind),
  });
  const count = sections.size > 0 ? `${sections.size} بخش انتخاب شده` : undefined;
  return (
    <View style={styles.panel}>
      <View style={styles.privacy}>
        <Icon name="shield" size={16} color={colors.home.muted} />
        <AppText style={[report.tiny, report.free]}>
          گزارش روی گوشی خودت ساخته می‌شود و فقط وقتی فرستاده می‌شود که خودت برنامه و مخاطب را انتخاب
          کنی.
        </AppText>
      </View>
      <JournalButton label="ساخت PDF و فرستادن" {...action('pdf')} />
      <JournalButton label="چاپ" secondary {...action('print')} />
      <Press
        label="فرستادن به‌صورت متن"
        style={styles.text}
        offStyle={styles.dimmed}
        {...action('text')}
      >
        <AppText weight="semibold" style={styles.textLabel}>
          فرستادن به‌صورت متن
        </AppText>
      </Press>
      <AppText aria-live="polite" style={[styles.status, message && styles.failed]}>
        {message ?? count ?? 'دست‌کم یک بخش را روشن کن.'}
      </AppText>
    </View>
  );
}

const sheet = ({ home, danger }: Palette) =>
  StyleSheet.create({
    panel: { gap: spacing.md },
    privacy: { flexDirection: 'row-reverse', alignItems: 'flex-start', gap: spacing.xs },
    text: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    dimmed: { opacity: 0.5 },
    textLabel: { ...homeTypography.body, color: home.ink },
    status: { ...homeTypography.caption, textAlign: 'center', color: home.muted },
    failed: { color: danger },
  });
