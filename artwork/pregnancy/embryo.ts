/*
 * Draws three stages of growth as SVG fragments on fixed coordinates, each painted from back to
 * front. Soft shading is made by blurring a wide stroke and clipping it to the body or head, so
 * the blur cannot spill over the outline. The two later stages share the skin tones and build
 * their bodies from limbs of changing width; small helpers add the yolk sac, legs and cord.
 */
import { cream, hair, peach, rose, skin } from '../kit/colours';
import { ellipse, limb, line, shape } from '../kit/curves';
import { blend, blur, fill, inside, place, radiate, stroke } from '../kit/paint';

/** The very beginning, much enlarged: two small bubbles and a few layers of cells between them. */
export function firstCells(): string {
  const shell = ellipse(256, 256, 176, 168);
  // An even number lets near and far bumps alternate all the way round. Number 0 is centred at x
  // 448 and ends 1 short of the shell's edge at 432, meeting its outline; number 13 sits at 72 and
  // reaches 7 under the edge at 80.
  const villi = Array.from({ length: 26 }, (_, index) => {
    const angle = (index / 26) * 2 * Math.PI;
    const reach = index % 2 === 0 ? 192 : 184;
    return ellipse(256 + reach * Math.cos(angle), 256 + (reach - 8) * Math.sin(angle), 15);
  });
  const yolk = ellipse(262, 312, 84, 74);
  // Its lower edge, at 242, overlaps the yolk's top at 238; the band of cells painted later covers
  // that seam.
  const water = ellipse(250, 192, 66, 50);
  return [
    ...villi.map((path) => fill(path, rose.light, 0.75)),
    fill(shell, radiate([cream.light, cream.light, rose.light], 0.44, 0.4, 0.62)),
    stroke(shell, rose.base, 5, 0.45),
    fill(limb('330,250,18 372,236,26 420,232,44'), rose.light, 0.9),
    fill(water, radiate(['#FFFFFF', '#E3F0F2'], 0.4, 0.35, 0.7)),
    stroke(water, '#B9D6DA', 4, 0.8),
    fill(yolk, radiate(['#FFF3D2', '#F9DDA0', peach.base], 0.38, 0.34, 0.75)),
    blur(5, fill(ellipse(234, 284, 18, 11), '#FFFFFF', 0.8)),
    fill(limb('178,240,14 254,246,26 338,242,14'), blend(0, rose.base, skin.base, rose.base)),
    stroke(line('194,237 254,240 324,238'), '#FFFFFF', 3, 0.5),
  ].join('');
}

/** Curled like a comma, with buds where arms and legs will be. */
export function budding(): string {
  const body = limb('196,176,118 292,148,124 356,232,104 326,338,74 244,386,44 186,352,20');
  return [
    yolkSac(),
    fill(body, blend(30, skin.light, skin.base)),
    inside(
      body,
      blur(12, stroke(line('250,92 352,120 412,230 372,360 250,410'), skin.shade, 30, 0.75)),
      // The back is built piece by piece.
      ...[0, 1, 2, 3, 4, 5, 6, 7].map((piece) => {
        // Steps from -18 to 73 degrees, and since y grows downwards the strokes run down the right
        // side. Each is 16 long; the first starts near 376,213.
        const angle = ((piece * 13 - 18) * Math.PI) / 180;
        const at = (reach: number) =>
          `${270 + reach * Math.cos(angle)},${248 + reach * Math.sin(angle)}`;
        return stroke(line(`${at(112)} ${at(128)}`), skin.deep, 5, 0.28);
      }),
    ),
    blur(4, fill(ellipse(248, 262, 38, 32), rose.base, 0.75)),
    fill(ellipse(244, 258, 28, 24), blend(40, rose.light, rose.base)),
    fill(limb('322,258,38 286,284,32'), blend(90, skin.light, skin.base)),
    fill(limb('296,344,32 262,342,26'), blend(90, skin.light, skin.base)),
    fill(ellipse(192, 182, 13), hair.light, 0.6),
    stroke(line('206,236 226,226 240,208'), skin.shade, 5, 0.6),
    stroke(line('222,248 240,236 252,218'), skin.shade, 5, 0.5),
  ].join('');
}

/** A large bowed head, first arms and legs that are still growing. */
export function limbsGrowing(): string {
  const body = limb('284,214,92 350,284,128 320,372,92 270,408,44');
  const head = shape(
    '118,190 126,120 190,74 270,74 336,118 352,190 326,250 262,276 196,278 150,262 128,234',
  );
  return [
    cordTo('252,340'),
    place({ x: 26, y: -8 }, shortLeg(skin.shade)),
    fill(body, blend(20, skin.light, skin.base)),
    inside(body, blur(14, stroke(line('330,190 412,280 376,400'), skin.shade, 34, 0.75))),
    fill(ellipse(262, 322, 40, 36), blend(60, skin.light, skin.base)),
    shortLeg(),
    fill(head, radiate([skin.light, skin.light, skin.base], 0.38, 0.4, 0.72)),
    inside(head, blur(14, stroke(line('300,70 370,180 300,290'), skin.shade, 34, 0.6))),
    blur(2, fill(ellipse(168, 206, 14, 12), hair.light, 0.75)),
    fill(ellipse(164, 202, 4), '#FFFFFF', 0.7),
    stroke(line('134,238 146,242 156,238'), skin.shade, 5, 0.8),
    stroke(line('268,218 276,230 268,240'), skin.shade, 5, 0.7),
    fill(limb('320,276,42 262,300,30 204,304,22'), blend(10, skin.light, skin.base)),
    ...[-18, -6, 6, 18].map((turn) =>
      place({ x: 200, y: 304, turn }, fill(limb('0,0,16 -26,0,10'), skin.light)),
    ),
  ].join('');
}

/**
 * The foot takes the plain tone because the leg's blend has that tone at its left end, where the
 * two join. The far leg is the same drawing in a darker tone, painted before the body.
 */
const shortLeg = (tone = skin.light) =>
  [
    fill(limb('306,382,52 246,376,36 206,400,24'), blend(0, tone, skin.base)),
    fill(limb('206,402,24 180,404,20'), tone),
  ].join('');

function yolkSac(): string {
  return [
    fill(limb('250,330,14 176,320,12 120,350,10'), rose.light),
    fill(ellipse(106, 366, 44, 42), radiate(['#FFF3D2', '#F9DDA0', peach.base], 0.38, 0.34, 0.75)),
    blur(4, fill(ellipse(92, 350, 10, 7), '#FFFFFF', 0.8)),
  ].join('');
}

/**
 * Takes a bare "x,y" and adds the width, so "252,340" becomes "252,340,20". That start is hidden
 * by the belly painted later, and the cord fades out towards its left end.
 */
const cordTo = (belly: string) =>
  fill(
    limb(`${belly},20 170,352,20 104,330,19 58,360,18 66,424,12`),
    blend(0, `${rose.light}00`, rose.light, rose.base),
  );
