/** One thing in its light, its own colour and its shade. */
export type SoftTones = {
  light: string;
  base: string;
  shade: string;
};

/** With the colour of its deepest folds. */
export type Tones = SoftTones & {
  /**
   * pillow paints its lower crease with this tone and budding its short back strokes, so a colour
   * set without it will not type-check as Tones.
   */
  deep: string;
};

/**
 * Keep the six-digit hex form: cordTo makes a transparent stop by appending two digits to the
 * light tone, so '#FDC9BD' becomes '#FDC9BD00'.
 */
export const rose: Tones = { light: '#FDC9BD', base: '#F5978E', shade: '#E0716E', deep: '#A94A57' };
export const peach: Tones = {
  light: '#FCDFC6',
  base: '#F3BC95',
  shade: '#DE9670',
  deep: '#A9654F',
};
export const lilac: Tones = {
  light: '#E4D7F3',
  base: '#BFA8DD',
  shade: '#9C84C4',
  deep: '#6A5391',
};
export const plum: Tones = { light: '#A488B8', base: '#7D6194', shade: '#5E4574', deep: '#402C52' };
export const sage: Tones = { light: '#C4DAC3', base: '#94B89B', shade: '#6B9680', deep: '#43695C' };
export const teal: Tones = { light: '#9CCBC0', base: '#5FA296', shade: '#3F7C74', deep: '#285A56' };
export const cream: Tones = {
  light: '#FFFAF4',
  base: '#FBEADC',
  shade: '#EBCFBD',
  deep: '#C7A08D',
};

export const skin: Tones = { light: '#FADBC5', base: '#F0C0A4', shade: '#D8957D', deep: '#A9614F' };
/**
 * The light tone also colours a small spot in budding and in limbsGrowing, so changing it alters
 * those drawings too.
 */
export const hair: Tones = { light: '#6E465A', base: '#432B40', shade: '#352034', deep: '#281829' };
export const greyingHair: Tones = {
  light: '#B7A3AE',
  base: '#7A6272',
  shade: '#4C3848',
  deep: '#3A2A38',
};

export const blush = '#E8776E';
export const lips = '#B4525A';
