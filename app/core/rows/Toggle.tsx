import { Switch } from 'react-native';
import { useTheme } from '@/core/theme';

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
    <Switch
      accessibilityLabel={label}
      value={value}
      disabled={disabled}
      onValueChange={onChange}
      trackColor={{ false: colors.switchTrack, true: colors.tealStrong }}
      thumbColor={colors.onBrand}
      {...browserThumb}
    />
  );
}
