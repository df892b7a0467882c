import { create } from 'zustand';
import first from '@/assets/firstIcons.json';
import { Path, Svg } from '@/platform/drawing';
import { useTheme } from '../design/theme';

// To draw another icon or variant, name it in artwork/icons.ts and run: npx tsx artwork/icons.ts

type Icons = typeof first & typeof import('@/assets/icons.json');

/** What an icon stands for. */
export type IconName = keyof Icons['outline'];
export type FilledIcon = keyof Icons['filled'];
export type TwotoneIcon = keyof Icons['twotone'];
/** Outlined, and filled while something is on. */
export type ToggleIcon = IconName & FilledIcon;

type Drawing =
  | { name: IconName; variant?: 'outline' }
  | { name: FilledIcon; variant: 'filled' }
  | { name: ToggleIcon; variant: 'outline' | 'filled' }
  | { name: TwotoneIcon; variant: 'twotone' };

type Props = Drawing & { size?: number; color?: string };

/** Shapes by variant and name: those of the first screens, and all as soon as the others are there. */
export const useShapes = create<Record<keyof Icons, Record<string, string>>>(() => first);

/** Says nothing to the screen reader: the control or the text beside it does. */
export function Icon({ name, variant = 'outline', size = 24, color }: Props) {
  const { colors } = useTheme();
  const lines = useShapes((shapes) => shapes[variant][name]);
  const soft = useShapes((shapes) => shapes.soft[name]);
  return (
    <Svg width={size} height={size} viewBox="0 0 256 256" fill={color ?? colors.home.ink}>
      {variant === 'twotone' && <Path d={soft} opacity={0.2} />}
      <Path d={lines} />
    </Svg>
  );
}
