/** Leaves a tenth of a degree above and below the readings, to full tenths. */
export function temperatureBounds(readings: number[]): { min: number; max: number } {
  return {
    min: Math.floor((Math.min(...readings) - 0.1) * 10) / 10,
    max: Math.ceil((Math.max(...readings) + 0.1) * 10) / 10,
  };
}
