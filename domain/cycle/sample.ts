/** So many observed lengths make a sound basis and a range of likely starts. */
export const SUFFICIENT_LENGTHS = 3;
/** So many of her newest cycles say something about the next one. */
export const COUNTED_CYCLES = 12;
