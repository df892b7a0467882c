/** Fills every gap between two values with the straight line from one to the other. */
export function bridged(values: (number | null)[]): (number | null)[] {
  const filled = [...values];
  let last: { index: number; value: number } | undefined;
  for (const [index, value] of values.entries()) {
    if (value === null) continue;
    for (let gap = (last?.index ?? index) + 1; last && gap < index; gap += 1)
      filled[gap] = last.value + ((value - last.value) * (gap - last.index)) / (index - last.index);
    last = { index, value };
  }
  return filled;
}
