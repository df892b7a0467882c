/** How long the app may be away before it locks again. */
export const autoLockOptions = [
  { id: 'immediate', label: 'به‌محض بستن اپ', after: 0 },
  { id: 'minute', label: 'بعد از 1 دقیقه', after: 60_000 },
  { id: 'fiveMinutes', label: 'بعد از 5 دقیقه', after: 300_000 },
  { id: 'fifteenMinutes', label: 'بعد از 15 دقیقه', after: 900_000 },
] as const;

export type AutoLockDelay = (typeof autoLockOptions)[number]['id'];

const optionOf = (delay: AutoLockDelay) => autoLockOptions.find(({ id }) => id === delay);

export const isAutoLockDelay = (value: unknown): value is AutoLockDelay =>
  autoLockOptions.some(({ id }) => id === value);

export const autoLockLabel = (delay: AutoLockDelay) =>
  (optionOf(delay) ?? autoLockOptions[0]).label;

/** Times in ms. A clock that was set back meanwhile can't tell how long she was away: it locks. */
export const shouldLockAfterLeaving = (left: number, returned: number, delay: AutoLockDelay) =>
  returned < left || returned - left >= (optionOf(delay)?.after ?? 0);

export const lockSummary = (enabled: boolean, delay: AutoLockDelay) =>
  enabled ? `روشن، ${autoLockLabel(delay)}` : 'خاموش';
