const freeAttempts = 5;
const cooldowns = [30_000, 60_000, 120_000];
const longestCooldown = 300_000;

/** How long, in ms, no further try is taken after so many wrong PINs in a row. */
export function cooldownFor(wrongInARow: number): number {
  if (wrongInARow < freeAttempts) return 0;
  return cooldowns[wrongInARow - freeAttempts] ?? longestCooldown;
}
