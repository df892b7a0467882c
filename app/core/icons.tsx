import { filled, outline, soft, twotone } from '@/assets/icons.json';
import { Path, Svg } from '@/platform/drawing';
import { useTheme } from './theme';

// To draw another icon or variant, name it in artwork/icons.ts and run: npx tsx artwork/icons.ts

/** What an icon stands for. */
export type IconName = keyof typeof outline;
export type FilledIcon = keyof typeof filled;
export type TwotoneIcon = keyof typeof twotone;
/** Outlined, and filled while something is on. */
export type ToggleIcon = IconName & FilledIcon;

type Drawing =
  | { name: IconName; variant?: 'outline' }
  | { name: FilledIcon; variant: 'filled' }
  | { name: ToggleIcon; variant: 'outline' | 'filled' }
  | { name: TwotoneIcon; variant: 'twotone' };

type Props = Drawing & { size?: number; color?: string };

/** Says nothing to the screen reader: the control or the text beside it does. */
export function Icon({ name, variant, size = 24, color }: Props) {
  const { colors } = useTheme();
  const lines =
    variant === 'filled' ? filled[name] : variant === 'twotone' ? twotone[name] : outline[name];
  return (
    <Svg width={size} height={size} viewBox="0 0 256 256" fill={color ?? colors.home.ink}>
      {variant === 'twotone' && <Path d={soft[name]} opacity={0.2} />}
      <Path d={lines} />
    </Svg>
  );
}
