import { z } from 'zod';

/** Every write of health data names its class; made-up data has no place among it. */
export const dataClass = z.literal('real', 'INVALID_DATA_CLASS');
