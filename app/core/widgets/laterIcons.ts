/*
 * Adds later shapes to the icon store when imported; shared names take the newer shape.
 */
import { filled, outline, soft, twotone } from '@/assets/icons.json';
import { useShapes } from './icons';

const { getState, setState } = useShapes;
const first = getState();
setState({
  outline: { ...first.outline, ...outline },
  filled: { ...first.filled, ...filled },
  soft,
  twotone,
});
