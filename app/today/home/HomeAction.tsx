import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, shadow, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon, type ToggleIcon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

type Props = {
  label: string;
  icon: ToggleIcon;
  primary?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

/** One of a row of things to do. */
export function HomeAction({ label, icon, primary, disabled, onPress }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <Press
      label={label}
      disabled={disabled}
      onPress={onPress}
      style={styles.action}
      offStyle={styles.disabled}
    >
      <View style={[styles.circle, primary && styles.primary]}>
        <Icon
          name={icon}
          variant={primary ? 'filled' : 'outline'}
          size={28}
          color={primary ? colors.home.accentInk : colors.home.ink}
        />
      </View>
      <AppText numberOfLines={1} style={styles.label}>
        {label}
      </AppText>
    </Press>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    action: { flex: 1, alignItems: 'center', gap: spacing.sm },
    disabled: { opacity: 0.4 },
    circle: {
      width: 64,
      height: 64,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: colors.home.surface,
      ...shadow.circle,
      shadowColor: colors.shadowTint,
    },
    primary: { backgroundColor: colors.home.accent },
    label: { ...homeTypography.body, textAlign: 'center', color: colors.home.ink },
  });
