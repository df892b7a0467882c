/**
 * Milliseconds since the phone was started, which nobody moves by setting its clock. They stand
 * still while it sleeps.
 */
export const steadyNow = () => performance.now();
