/** A page's own time begins anew whenever it is loaded. Only that of the calendar goes on. */
export const steadyNow = () => Date.now();

export const restsAsleep = false;
