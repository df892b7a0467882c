/** Moments after a code was accepted, in ms; screen and code field keep time by them. */
export const otpSuccessTiming = { collapse: 420, seal: 520, dots: 940, leave: 2400 };
