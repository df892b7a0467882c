import { asleepUnderMoon, walkInTheWind } from './covers/everyday';
import { curledWithBottle } from './covers/periods';
import { mintTea } from './covers/selfCare';
import { place } from './kit/paint';

/** Wide bands of 1080 by 570, by the name of the file. */
export const checkIn: Record<string, () => string> = {
  energy: () => place({ y: -165 }, walkInTheWind()),
  sleep: () => place({ y: -230 }, asleepUnderMoon()),
  cramps: () => place({ y: -190 }, curledWithBottle()),
  'self-care': () => place({ y: -105 }, mintTea()),
};
