/**
 * Moves labels that would run into each other apart, as little as it takes. They are given by their
 * centres, from the right to the left, and stay between the two edges.
 */
export function spreadLabels(
  centres: number[],
  width: number,
  edges: { left: number; right: number },
): number[] {
  let free = edges.left;
  const pushed = [...centres].reverse().map((centre) => {
    const own = Math.max(centre, free + width / 2);
    free = own + width / 2;
    return own;
  });
  free = edges.right;
  return pushed.reverse().map((centre) => {
    const own = Math.min(centre, free - width / 2);
    free = own - width / 2;
    return own;
  });
}
