export type Values = readonly (number | null)[];

const INSET = 6;

/** Where positions and values of a line chart lie; the first position stands at the right. */
export function chartScale(
  size: { width: number; height: number },
  count: number,
  min: number,
  max: number,
) {
  const { width, height } = size;
  const steps = Math.max(1, count - 1);
  const span = Math.max(0.0001, max - min);
  return {
    x: (position: number) => width - INSET - (position / steps) * (width - INSET * 2),
    y: (value: number) => INSET + (1 - (value - min) / span) * (height - INSET * 2),
  };
}

/** The stretches between gaps; a value that stands alone draws no line. */
export function linePath(values: Values, { x, y }: ReturnType<typeof chartScale>): string {
  return values
    .map((value, index) => {
      if (value === null) return '';
      const before = values[index - 1];
      const command = before === null || before === undefined ? 'M' : 'L';
      return `${command}${x(index).toFixed(1)} ${y(value).toFixed(1)}`;
    })
    .join('');
}

const SPARK = { low: 32, rise: 26, height: 36 };

/** A line with the area under it, oldest value at the right. */
export function sparkPaths(values: number[], width: number): { line: string; area: string } {
  const low = Math.min(...values);
  const span = Math.max(...values) - low || 1;
  const points = values.map((value, index) => {
    const x = width - (index / (values.length - 1)) * width;
    const y = SPARK.low - ((value - low) / span) * SPARK.rise;
    return `${x.toFixed(1)} ${y.toFixed(1)}`;
  });
  const line = `M${points.join('L')}`;
  return { line, area: `${line}L0 ${SPARK.height}L${width} ${SPARK.height}Z` };
}
