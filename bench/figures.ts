/** One line of the table. */
export type Figure = {
  what: string;
  found: string;
  /** What it has to reach; a figure without a floor is there to compare. */
  floor?: string;
  isMet?: boolean;
};

export function median(values: number[]): number {
  const ascending = values.toSorted((a, b) => a - b);
  return ascending[Math.floor(ascending.length / 2)] as number;
}
