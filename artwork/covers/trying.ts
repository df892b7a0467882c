/*
 * Draws six scenes about trying to conceive as SVG strings, with beads, hands, test strips and a
 * couple. Small local helpers make the repeated parts, such as a curtain or a finger, from a flag
 * or a few points and tones. Layers are joined from back to front, and blurred copies listed
 * before an object give it a soft shadow.
 */
import { halfMan } from '../figure/halfMan';
import { halfWoman } from '../figure/halfWoman';
import { thrownShawl } from '../figure/scarf';
import { cream, lilac, peach, plum, rose, skin, teal } from '../kit/colours';
import { box, ellipse, limb, shape } from '../kit/curves';
import { glow, shadow } from '../kit/light';
import { blend, blur, fill, inside, place } from '../kit/paint';
import { disc, hills, openWindow, table, wall } from '../places/room';
import { bead, beadColours } from '../props/beads';
import { calendarLeaf } from '../props/calendar';
import { cup } from '../props/cup';
import { tablet } from '../props/medicines';
import { leaf, seedling } from '../props/seedling';
import { pregnancyTest, testStrip } from '../props/tests';

export function sixDaysOnTheSill(): string {
  const days = Array.from({ length: 6 }, (_, i) => {
    // Centres the row on 540: the six beads stand at 345, 423, 501, 579, 657 and 735. Index 4, at
    // 657, is the pearl, with a glow and a radius of 36 where the others have 30.
    const x = 540 + (i - 2.5) * 78;
    const [light, dark] = beadColours[i === 4 ? 'pearl' : 'fertile'];
    return [
      i === 4 ? glow(x, 588, 110, '#FFF3CF') : '',
      shadow(x, 622, 60),
      bead(x, 590, i === 4 ? 36 : 30, light, dark),
    ].join('');
  });
  // The points lie 250 to 460 to the right of the origin, and the origin is the middle of the
  // page. Unmirrored they give the right curtain, 790 to 1000; mirrored they give the left one, 80
  // to 290.
  const curtain = (mirror: boolean) =>
    place(
      { x: 540, y: 0, mirror },
      fill(
        shape('250,-400! 460,-400! 450,300 420,720 330,720 300,560 262,420 290,200'),
        blend(0, '#FFFFFF', teal.light),
        0.85,
      ),
      fill(limb('340,-300,0 350,380,18 350,700,0'), teal.light, 0.6),
    );
  return [
    wall('mint'),
    openWindow(
      540,
      620,
      480,
      520,
      'morning',
      hills(-170, '#D5E6C8', '#A9CFB4'),
      glow(90, -330, 130, '#FFE9B0'),
      fill(ellipse(90, -330, 36), '#FFE3A0'),
    ),
    curtain(false),
    curtain(true),
    ...days,
  ].join('');
}

export function stretchingThread(): string {
  // Tones pass straight into a blend, so a flat colour is made by giving the same tone twice, as
  // the rearmost finger does.
  const finger = (points: string, ...tones: string[]) => fill(limb(points), blend(60, ...tones));
  // The thread comes after the fingers and its thick ends rest on two fingertips: it starts at
  // (578, 330) near the tip at (580, 306) and stops at (570, 592) near (570, 612). Its third
  // numbers drop from 50 to 8 and rise to 54, which thins it in the middle.
  return [
    wall('sky', 640, 440),
    disc('#8FB9DD', 590, 455, 280, 0.35),
    finger('-120,560,330 130,470,190 330,420,104 450,440,84 486,510,74', skin.shade, skin.shade),
    finger('-120,500,380 120,390,220 320,290,112 470,262,90 580,306,76', skin.light, skin.base),
    finger('-120,720,340 190,720,200 380,680,122 570,612,82', skin.light, skin.base, skin.shade),
    fill(
      limb('578,330,50 598,392,15 604,462,8 596,532,15 570,592,54'),
      blend(0, '#FFFFFF', '#C4E2F2'),
    ),
    fill(limb('570,340,0 590,400,5 596,462,3 588,520,0'), '#FFFFFF'),
  ].join('');
}

export function stripBesideCup(): string {
  return [
    wall('apricot', 800, 230),
    glow(800, 240, 200, '#FFE6A8'),
    fill(ellipse(800, 240, 62), '#FFDF96'),
    table(650, teal),
    shadow(420, 712, 250),
    place({ x: 410, y: 700, scale: 1.25, turn: -4 }, testStrip([0.95, 0.9])),
    shadow(660, 722, 270),
    place({ x: 650, y: 520, scale: 1.65 }, cup(cream, '#F6DF9A')),
  ].join('');
}

export function sproutAndTablet(): string {
  return [
    wall('mint'),
    disc('#FFFFFF', 500, 400, 300, 0.5),
    table(640, peach),
    shadow(470, 712, 260),
    place({ x: 470, y: 510, scale: 1.3 }, seedling()),
    shadow(720, 716, 110),
    place({ x: 720, y: 696, scale: 1.1 }, tablet(cream)),
    shadow(850, 690, 170),
    place({ x: 770, y: 660, turn: -14, scale: 1.9 }, leaf('#8FC08A', '#3F7F58')),
  ].join('');
}

export function faintSecondLine(): string {
  // Used as fill and as clip. The stripes run from y 240 to 690 and the towel only from 250 to
  // 670, so the clip trims both ends.
  const towel = box(160, 250, 760, 420, 30);
  // The blurred box under the test has the same turn and scale as the test and sits 6 right and 17
  // lower. Keep those in step, or the shadow no longer follows its outline.
  return [
    wall('blush'),
    fill(box(-400, -400, 1900, 1800), blend(60, '#FCE9EA', '#EFBFC8')),
    blur(12, fill(box(168, 270, 760, 420, 30), plum.deep, 0.2)),
    fill(towel, blend(40, '#FFFFFF', cream.base)),
    inside(
      towel,
      ...[200, 226, 842, 868].map((x) => fill(box(x, 240, 12, 450), lilac.base, 0.6)),
      fill(limb('300,700,0 560,560,30 900,300,0'), cream.shade, 0.35),
    ),
    blur(
      8,
      place(
        { x: 546, y: 472, turn: -12, scale: 1.16 },
        fill(box(-262, -46, 534, 92, 44), plum.deep, 0.25),
      ),
    ),
    place({ x: 540, y: 455, turn: -12, scale: 1.16 }, pregnancyTest([1, 0.32])),
  ].join('');
}

export function handInHand(): string {
  // Each arm is written in its figure's frame, and the man's is flipped. His last point, (120,
  // 590), lands near (632, 842) and hers, (130, 540), near (479, 839), so the hands reach towards
  // each other at one height. She is listed after him and is on top where they overlap.
  return [
    wall('sand', 540, 240),
    place({ x: 540, y: 250, scale: 0.8, turn: 1 }, calendarLeaf({}, lilac.shade)),
    halfMan(
      { x: 735, y: 335, scale: 0.86, mirror: true },
      { shirt: teal, nearArm: '-166,290,126 -214,470,112 -60,600,84 120,590,58' },
    ),
    halfWoman(
      { x: 370, y: 385, scale: 0.84 },
      {
        shawl: thrownShawl(rose),
        top: lilac,
        nearArm: '-120,270,118 -170,440,104 -20,560,82 130,540,54',
      },
    ),
  ].join('');
}
