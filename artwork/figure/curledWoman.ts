import { skin, type Tones } from '../kit/colours';
import { limb, shape } from '../kit/curves';
import { blend, fill } from '../kit/paint';
import { arm } from './arm';
import { bust } from './bust';
import { thrownShawl } from './scarf';

type CurledWoman = {
  scarf: Tones;
  top: Tones;
  trousers: Tones;
  /** What she hugs, its middle at 690,560. */
  holds?: string;
};

/** She lies curled on her side, head to the left; about 900 wide, on a sheet of 1260 by 900. */
export function curledWoman({ scarf, top, trousers, holds = '' }: CurledWoman): string {
  const { head, shawl } = bust({ x: 300, y: 480, turn: -72, mirror: true }, thrownShawl(scarf), 4);
  const torso = shape(
    '430,440 500,372 640,400 780,380 900,420 940,520 880,620 700,650 560,640 440,600 400,520',
  );
  return [
    fill(torso, blend(70, top.base, top.shade)),
    fill(limb('980,745,56 1040,752,40'), skin.base),
    fill(
      limb('850,505,220 720,630,170 590,712,120 760,765,100 985,748,62'),
      blend(60, trousers.base, trousers.shade),
    ),
    fill(limb('850,495,220 740,600,180 600,690,130'), blend(60, trousers.light, trousers.base)),
    head,
    holds,
    arm('562,462,112 540,600,98 680,620,56', top),
    shawl,
  ].join('');
}
