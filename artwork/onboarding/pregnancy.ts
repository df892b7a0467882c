import { kneelingWoman } from '../figure/kneelingWoman';
import { openShawl } from '../figure/scarf';
import { lilac, rose } from '../kit/colours';

/** Her hands rest on her round belly. */
export const pregnancy = () => kneelingWoman(openShawl(lilac), rose);
