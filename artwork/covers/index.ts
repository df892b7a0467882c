import * as afterBirth from './afterBirth';
import * as bodies from './bodies';
import * as care from './care';
import * as closeness from './closeness';
import * as everyday from './everyday';
import * as midlife from './midlife';
import * as periods from './periods';
import * as pregnancy from './pregnancy';
import * as pregnancyThings from './pregnancyThings';
import * as selfCare from './selfCare';
import * as trying from './trying';

/** What a card of 5 to 6 shows of a cover: its left and upper edge and its width. */
type CardCut = {
  /**
   * In the units of the cover drawing, before any scaling. The cuts below begin between 40 and 306
   * and end at 1020 at the furthest, so they stay clear of both sides of a picture 1080 wide.
   */
  x: number;
  /**
   * Together with the height that follows from the width, this decides how far down a cover has to
   * be painted. The deepest cut is that of KQ020: from 120 it goes down 1152, to 1272. A
   * background that ended earlier would leave a gap under the title.
   */
  y: number;
  /**
   * Sets the zoom as well: the smaller it is, the larger the subject appears on the card. No
   * height is stored, as it is always six fifths of the width: 468 for KQ001 gives 561.6, so that
   * card runs from y 195 to about 757, and its upper half ends near 476.
   */
  width: number;
};

/**
 * Drawing and cut belong together: when a subject is moved or resized in its drawing, the numbers
 * beside it have to be checked again, since nothing ties them to the picture.
 */
type Cover = {
  /**
   * Takes no arguments and returns the markup of the full cover, not of the card; the cut isn't
   * applied here.
   */
  draw: () => string;
  /** The subject stands in the upper half of a card; the lower half lies under the title. */
  card: CardCut;
};

/**
 * Keeps an entry on one line; the order is left, top, width. All three are plain numbers, so
 * swapped arguments would pass the type check unnoticed.
 */
const cut = (x: number, y: number, width: number): CardCut => ({ x, y, width });

/** By the id of the article. */
export const covers: Record<string, Cover> = {
  KQ001: { draw: periods.ringAroundWoman, card: cut(306, 195, 468) },
  KQ002: { draw: periods.calendarWithSoftBand, card: cut(180, 50, 720) },
  KQ003: { draw: periods.waitingForOneDay, card: cut(150, 60, 850) },
  KQ004: { draw: periods.growingDrops, card: cut(180, 50, 720) },
  KQ005: { draw: periods.curledWithBottle, card: cut(70, 80, 900) },
  KQ006: { draw: periods.spotBetweenPeriods, card: cut(165, 120, 750) },
  KQ007: { draw: periods.underTwoClouds, card: cut(160, 70, 770) },
  KQ008: { draw: periods.motherAndDaughter, card: cut(120, 20, 860) },
  KQ009: { draw: periods.handAtTemple, card: cut(150, 90, 700) },
  KQ010: { draw: selfCare.lentilsAndLemon, card: cut(150, 110, 760) },
  KQ011: { draw: selfCare.mintTea, card: cut(220, 20, 740) },
  KQ012: { draw: selfCare.faceInMirror, card: cut(180, 50, 720) },
  KQ013: { draw: bodies.flowerBetweenBuds, card: cut(150, 70, 780) },
  KQ014: { draw: bodies.fruitWithSeeds, card: cut(170, 60, 740) },
  KQ015: { draw: bodies.petalsOutside, card: cut(150, 40, 780) },
  KQ016: { draw: bodies.pearWithPebbles, card: cut(190, 60, 700) },
  KQ017: { draw: bodies.fourDrops, card: cut(150, 220, 780) },
  KQ018: { draw: selfCare.laundryInTheSun, card: cut(170, 130, 740) },
  KQ019: { draw: selfCare.glassByWindow, card: cut(190, 100, 700) },
  KQ020: { draw: selfCare.restingOnMat, card: cut(60, 120, 960) },
  KQ021: { draw: everyday.asleepUnderMoon, card: cut(40, 140, 880) },
  KQ022: { draw: everyday.longBreath, card: cut(70, 60, 800) },
  KQ023: { draw: everyday.leaningOnAFriend, card: cut(130, 0, 800) },
  KQ024: { draw: everyday.balancedPlate, card: cut(160, 30, 780) },
  KQ025: { draw: everyday.walkInTheWind, card: cut(215, 75, 680) },
  KQ026: { draw: everyday.medicineRow, card: cut(160, 180, 760) },
  KQ027: { draw: trying.sixDaysOnTheSill, card: cut(170, 240, 740) },
  KQ028: { draw: trying.stretchingThread, card: cut(210, 80, 760) },
  KQ029: { draw: trying.stripBesideCup, card: cut(180, 130, 780) },
  KQ030: { draw: trying.sproutAndTablet, card: cut(150, 80, 760) },
  KQ031: { draw: pregnancy.lightUnderHands, card: cut(190, 50, 680) },
  KQ032: { draw: trying.faintSecondLine, card: cut(140, 110, 800) },
  KQ033: { draw: trying.handInHand, card: cut(150, 60, 800) },
  KQ034: { draw: pregnancy.callingForHelp, card: cut(120, 60, 800) },
  KQ035: { draw: pregnancyThings.growingFruits, card: cut(170, 190, 800) },
  KQ036: { draw: pregnancyThings.bedsideBiscuits, card: cut(220, 240, 760) },
  KQ037: { draw: pregnancy.pregnantAtTable, card: cut(90, 0, 860) },
  KQ038: { draw: pregnancy.bloodPressure, card: cut(165, 60, 770) },
  KQ039: { draw: pregnancy.onHerSide, card: cut(60, 110, 960) },
  KQ040: { draw: pregnancyThings.packedBag, card: cut(140, 110, 800) },
  KQ041: { draw: pregnancy.circlesOfBreath, card: cut(170, 70, 740) },
  KQ042: { draw: afterBirth.nursingMother, card: cut(130, 40, 720) },
  KQ043: { draw: afterBirth.helpAtTheWindow, card: cut(120, 20, 860) },
  KQ044: { draw: afterBirth.candleAndFlower, card: cut(150, 130, 780) },
  KQ045: { draw: midlife.gardenGate, card: cut(190, 50, 760) },
  KQ046: { draw: midlife.fanAtTheWindow, card: cut(120, 50, 780) },
  KQ047: { draw: midlife.dropFromLeaf, card: cut(190, 80, 720) },
  KQ048: { draw: midlife.bottlesAsWeights, card: cut(180, 70, 680) },
  KQ049: { draw: care.askingTheDoctor, card: cut(110, 20, 870) },
  KQ050: { draw: care.tickedDayAndFlower, card: cut(180, 50, 760) },
  KQ051: { draw: care.beforeTheMirror, card: cut(130, 40, 850) },
  KQ052: { draw: care.ringsAndLabForm, card: cut(150, 90, 780) },
  KQ053: { draw: closeness.budOpening, card: cut(150, 180, 800) },
  KQ054: { draw: closeness.ribbonsInAWave, card: cut(120, 150, 840) },
  KQ055: { draw: closeness.equalTalk, card: cut(110, 60, 880) },
  KQ056: { draw: closeness.shieldedWrapper, card: cut(180, 70, 720) },
  KQ057: { draw: closeness.fourMethods, card: cut(190, 60, 700) },
  KQ058: { draw: closeness.packAndClock, card: cut(170, 230, 780) },
  KQ059: { draw: closeness.threeDaysClock, card: cut(130, 50, 760) },
};

/** Packed with the app, for covers that can't be fetched. */
export const standIns: Record<string, () => string> = {
  body: bodies.flowerBetweenBuds,
  closeness: closeness.equalTalk,
  cycle: periods.ringAroundWoman,
  fertility: trying.sproutAndTablet,
  perimenopause: midlife.gardenGate,
  pregnancy: pregnancy.lightUnderHands,
  sleep: everyday.asleepUnderMoon,
  visit: care.askingTheDoctor,
  wellbeing: everyday.longBreath,
};
