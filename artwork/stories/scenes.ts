import { halfWoman } from '../figure/halfWoman';
import { closedHand } from '../figure/hands';
import { recliningWoman } from '../figure/recliningWoman';
import { restingMother } from '../figure/restingMother';
import { openShawl, thrownShawl } from '../figure/scarf';
import { cream, greyingHair, lilac, peach, plum, rose, sage, teal } from '../kit/colours';
import { box, ellipse, limb, shape } from '../kit/curves';
import { glow, shadow } from '../kit/light';
import { blend, fill, place, stroke } from '../kit/paint';
import { scatter } from '../kit/scatter';
import { words } from '../kit/words';
import { mattress, pillow } from '../places/bed';
import { archedWindow, hills, moon, openWindow, wall } from '../places/room';
import { ringOfDays } from '../props/beads';
import { cup, steam } from '../props/cup';
import { hotWaterBottle } from '../props/hotWaterBottle';
import { seedling } from '../props/seedling';

/**
 * Tall pictures of 1080 by 1920. The part from 510 to 1410 is also shown alone, so each
 * scene is composed there like a cover, and the words stand above it. The small print that the
 * app writes across the foot is light.
 */
function tall(lines: string[], colour: string, ...scene: string[]): string {
  const size = lines.some((line) => line.length > 16) ? 80 : 92;
  const first = lines.length > 1 ? 330 : 400;
  const foot = ['00', '18', '55', '9C', 'C8', 'DC', 'E6', 'EC'].map((part) => plum.deep + part);
  return (
    place({ y: 510 }, ...scene) +
    fill(box(0, 1480, 1080, 440), blend(90, ...foot)) +
    words(lines, 540, first, size, colour)
  );
}

const stars = (x: number, y: number, width: number, height: number) =>
  scatter(26, width, height)
    .map((star, i) => fill(ellipse(x + star.x, y + star.y, i % 3 ? 2.6 : 4.2), '#FFF3D0', 0.75))
    .join('');

export function oneMinuteToday(): string {
  const phone = place(
    { x: 720, y: 690, turn: 16 },
    fill(box(-42, -84, 84, 168, 16), plum.deep),
    fill(box(-35, -74, 70, 148, 10), blend(80, '#FFFFFF', lilac.light)),
  );
  return tall(
    ['امروز چطوری؟'],
    plum.deep,
    wall('apricot', 700, 200),
    archedWindow(
      540,
      800,
      860,
      800,
      'morning',
      hills(-190, '#DCE7C9', '#B5D2B5'),
      glow(170, -560, 260, '#FFE9B5'),
      glow(281, -624, 64, '#FFC766'),
      ringOfDays(
        170,
        -560,
        128,
        12,
        (day) => (day === 4 ? 'pearl' : day < 3 ? 'period' : 'quiet'),
        24,
      ),
    ),
    shadow(560, 815, 760),
    place(
      { x: 60, y: 92, scale: 0.72 },
      recliningWoman({ scarf: rose, top: lilac, trousers: plum, cushion: teal, holds: phone }),
    ),
  );
}

export function longExhale(): string {
  const breath = (shift: number, colour: string, width: number, opacity: number) =>
    fill(
      limb(
        `452,${470 + shift * 0.2},0 600,${430 + shift},${width} 790,${540 + shift},${width * 1.5} 960,${430 + shift},${width * 1.6} 1200,${520 + shift},${width}`,
      ),
      colour,
      opacity,
    );
  return tall(
    ['چهار شماره دم،', 'شش شماره بازدم'],
    '#FFFFFF',
    wall('plum', 560, 380),
    fill(limb('1100,160,0 860,150,10 640,250,14 470,420,0'), '#FFFFFF', 0.45),
    breath(-34, '#FFFFFF', 15, 0.55),
    breath(10, rose.light, 26, 0.85),
    breath(60, lilac.light, 17, 0.7),
    halfWoman({ x: 340, y: 400, scale: 1.15 }, { shawl: thrownShawl(peach), top: teal, nod: -4 }),
  );
}

export function firstDaysWarmth(): string {
  const blanket = shape(
    '520,880 640,800 790,660 890,580 975,630 1000,760 1050,900 1080,1000 700,1004 480,1000',
  );
  return tall(
    ['گرما،', 'دوست روزهای اول'],
    plum.deep,
    wall('blush', 620, 260),
    fill(box(-80, 330, 1240, 520, 130), blend(40, lilac.light, lilac.base)),
    fill(box(-200, 690, 1500, 240, 60), blend(90, lilac.base, lilac.shade)),
    place(
      { x: 40, y: 40, scale: 0.74 },
      recliningWoman({
        scarf: rose,
        top: cream,
        trousers: plum,
        cushion: peach,
        covered: fill(blanket, blend(40, teal.light, teal.base)),
        holds: place({ x: 690, y: 700, turn: 30, scale: 0.85 }, hotWaterBottle(rose)),
      }),
    ),
    fill(box(-400, 930, 1900, 1200), blend(90, cream.base, cream.shade)),
    shadow(800, 1076, 300),
    fill(ellipse(800, 1060, 230, 46), blend(0, peach.light, peach.shade)),
    place({ x: 800, y: 930, scale: 1.1 }, steam(), cup(rose)),
  );
}

export function twoWeekWait(): string {
  const can = place(
    { x: 94, y: -10, turn: 18 },
    stroke(ellipse(-74, 10, 50, 62), teal.shade, 14),
    fill(shape('-70,-66! 60,-66! 76,70! -86,70!'), blend(20, teal.light, teal.base, teal.shade)),
    fill(limb('60,40,30 130,-10,22 176,-66,18'), teal.base),
  );
  const water = [0, 1, 2].map((i) =>
    fill(limb(`${762 + i * 9},512,3 ${800 + i * 9},560,7 ${824 + i * 9},668,4`), '#BFE2F0', 0.9),
  );
  return tall(
    ['این روزها، آرام‌تر'],
    plum.deep,
    wall('dusk', 300, 200),
    archedWindow(
      690,
      770,
      560,
      800,
      'dusk',
      hills(-230, '#A98BB5', '#7F6796'),
      fill(ellipse(-60, -300, 50), '#FFE3B4'),
    ),
    place(
      { x: 600, y: 672, turn: -5 },
      fill(box(-62, -92, 124, 184, 12), cream.shade),
      fill(box(-50, -80, 100, 160, 8), cream.base),
    ),
    ...water,
    place({ x: 846, y: 668, scale: 0.66 }, seedling()),
    halfWoman(
      { x: 330, y: 330, scale: 0.98 },
      {
        shawl: openShawl(peach),
        top: plum,
        nearArm: '-120,270,118 -160,440,104 20,450,80 160,270,54',
        over: [
          place({ x: 160, y: 200 }, can),
          place({ x: 150, y: 262, turn: -58, scale: 0.9 }, closedHand()),
        ].join(''),
      },
    ),
  );
}

export function leftSideRest(): string {
  return tall(
    ['به پهلو،', 'با یک بالش میان زانوها'],
    '#FFFFFF',
    wall('night', 760, 60),
    stars(540, -130, 560, 330),
    moon(800, 110, 78),
    mattress(430, lilac),
    place({ x: 255, y: 500, turn: 4, scale: 1.3 }, pillow(cream)),
    shadow(620, 750, 800),
    place({ x: 0, y: 60, scale: 0.92 }, restingMother(rose, sage, plum)),
  );
}

export function coolNight(): string {
  const breeze = [0, 1, 2].map((i) =>
    fill(
      limb(
        `1000,${250 + i * 90},0 820,${210 + i * 90},9 700,${270 + i * 90},11 520,${230 + i * 90},0`,
      ),
      '#FFFFFF',
      0.6,
    ),
  );
  return tall(
    ['خنک، سبک، لایه‌لایه'],
    '#FFFFFF',
    wall('night', 700, 300),
    openWindow(720, 760, 520, 800, 'night', stars(0, -440, 230, 280), moon(110, -560, 52)),
    ...breeze,
    halfWoman(
      { x: 370, y: 340, scale: 0.98 },
      { shawl: openShawl(sage), top: teal, hair: greyingHair },
    ),
    stroke('M800 800H1060M820 800V1400M1040 800V1400', '#B98A72', 24),
    fill(
      shape('790,776! 1030,776! 1020,900 1040,1060 960,1120 900,1060 850,1090 810,980'),
      blend(60, rose.light, rose.base),
    ),
  );
}
