/** A phone's gestures decide by themselves which touches are theirs. */
export function TouchBand(_band: { size: number; inner: number; outer: number }) {
  return null;
}
