/** Milliseconds since the phone was started, which nobody moves by setting its clock. */
export const steadyNow = () => performance.now();

/** They stand still while it sleeps. */
export const restsAsleep = true;
