/** Characters of a day's note. Everything else that she says of the day may be as long together. */
export const longestNote = 32_000;

/** The most that each measurement of a day can be; all are above 0, or not logged. */
export const mostMeasured = { weightKg: 1000, basalTemperatureC: Number.POSITIVE_INFINITY };
