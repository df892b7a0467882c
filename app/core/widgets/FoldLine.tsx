import { StyleSheet } from 'react-native';
import type { Palette } from '../design/palettes';
import { useTheme, useThemedStyles } from '../design/theme';
import { readingTypography, spacing } from '../design/tokens';
import { AppText } from './AppText';
import { Icon, type IconName } from './icons';
import { Press } from './Press';

type Props = {
  title: string;
  icon?: IconName;
  open: boolean;
  onToggle: () => void;
};

/** A line that unfolds what stands under it. */
export function FoldLine({ title, icon, open, onToggle }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <Press label={title} aria-expanded={open} onPress={onToggle} style={styles.line}>
      {icon && <Icon name={icon} size={22} />}
      <AppText weight="medium" style={styles.title}>
        {title}
      </AppText>
      <Icon name={open ? 'openUp' : 'dropDown'} size={18} color={colors.home.muted} />
    </Press>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    line: {
      minHeight: 60,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.sm,
    },
    title: { ...readingTypography.body, flex: 1, color: home.ink },
  });
