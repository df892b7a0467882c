import { Pressable, StyleSheet, Switch, View } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';

type Props = {
  label: string;
  value: boolean;
  disabled?: boolean;
  onChange: (value: boolean) => void;
};

export function Toggle({ label, value, disabled, onChange }: Props) {
  const { colors } = useTheme();
  // A browser asks for the thumb of a switch that is on by a name of its own.
  const browserThumb = { activeThumbColor: colors.onBrand };
  return (
    <View style={styles.reach}>
      {/* The switch itself is lower than a finger. */}
      <Pressable
        accessible={false}
        tabIndex={-1}
        disabled={disabled}
        onPress={() => onChange(!value)}
        style={StyleSheet.absoluteFill}
      />
      <Switch
        accessibilityLabel={label}
        value={value}
        disabled={disabled}
        onValueChange={onChange}
        trackColor={{ false: colors.switchTrack, true: colors.tealStrong }}
        thumbColor={colors.onBrand}
        {...browserThumb}
      />
    </View>
  );
}

const styles = StyleSheet.create({ reach: { margin: -spacing.md, padding: spacing.md } });
