import { splashArtwork } from '../../app/core/design/tokensBrand';
import { outline, type Stroke } from './stroke';

/** The symbol is drawn in a square of this side: the letter "ک" with three dots above it. */
export const symbolFrame = 1254;
/** The whole word "کلوا" is drawn in a frame of two to one. */
export const wordmarkFrame = { width: 1774, height: 887 };

const letterKaf: Stroke = {
  line:
    'M789 584 C735 621 642 628 563 645 C437 673 443 740 537 778 L674 831 ' +
    'C838 896 817 977 667 977 C581 977 529 966 466 945',
  widths: [112, 112, 112, 112, 102, 102],
};

/** From right to left; the first stroke takes over where "ک" ends. */
const otherLetters: Stroke[] = [
  {
    line: 'M1172 688 C1128 673 1104 661 1060 652 C1020 644 980 642 940 642',
    widths: [76, 76, 76],
    flatStart: true,
  },
  // "ل" stands on the joining line and flows into it to both sides.
  { line: 'M940 251 L940 638', widths: [84, 84] },
  { line: 'M940 532 C940 606 984 637 1060 652', widths: [84, 76] },
  { line: 'M940 546 C940 610 908 642 844 642', widths: [84, 76] },
  // "و": along the joining line, once round the eye and down into the tail.
  {
    line:
      'M960 642 L632 642 C577 642 533 598 533 543 C533 488 577 444 632 444 C687 444 731 488 731 543 ' +
      'C731 658 662 718 522 718',
    widths: [76, 76, 84, 76, 84, 76],
  },
  // "ا"
  { line: 'M342 251 L342 638', widths: [84, 84] },
];

const dotRadii = [69.27, 68.89, 68.86];

export const body = outline(letterKaf);
export const trailingLetters = otherLetters.map(outline).join('');
export const dots = splashArtwork.dots.map(({ x, y }, i) => {
  const r = dotRadii[i] ?? 0;
  return `M${x - r} ${y}a${r} ${r} 0 1 1 ${2 * r} 0a${r} ${r} 0 1 1 ${-2 * r} 0Z`;
});

/** Where the symbol stands in the wordmark: exactly where the launch splash carries it. */
export const symbolInWordmark = (() => {
  const { symbol, wordmark, travel, scale } = splashArtwork;
  const unit = wordmarkFrame.width / wordmark.width;
  const grown = (symbol * (1 - scale)) / 2;
  const windowLeft = (symbol - wordmark.width) / 2 + 4;
  return {
    x: (grown + travel - windowLeft) * unit,
    y: (grown + 4) * unit,
    scale: ((symbol * scale) / symbolFrame) * unit,
  };
})();
