export const brandArtwork = {
  wordmark: {
    small: { width: 72, height: 36 },
    compact: { width: 112, height: 56 },
    hero: { width: 256, height: 128 },
  },
  icon: { width: 80, height: 80 },
} as const;

/** Geometry and timing of the launch splash; the dots lie in the symbol's own frame of 1254. */
export const splashArtwork = {
  symbol: 144,
  wordmark: { width: 300, height: 150 },
  travel: 72,
  scale: 1.1,
  dots: [
    { x: 657.81, y: 295.86 },
    { x: 739.66, y: 431.77 },
    { x: 566.19, y: 431.91 },
  ],
  dotLift: -17,
  dotDip: 2,
  ripple: 16,
  rippleScale: 3.4,
  glow: [
    { size: 380, left: -120, top: -300, tone: 'peach' },
    { size: 300, left: -150, top: -150, tone: 'accent' },
    { size: 360, left: -260, top: -40, tone: 'lilac' },
  ],
  glowStrength: { light: [0.62, 0.2, 0.5], dark: [0.16, 0.2, 0.17] },
  settleMs: 1500,
  exitMs: 460,
  breatheMs: 4200,
} as const;
