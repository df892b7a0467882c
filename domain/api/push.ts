import { z } from 'zod';

const token = z.string().min(1).max(4096);

export const savePushDeviceRequest = z.object({ token, platform: z.literal('android') });
export const forgetPushDeviceRequest = z.object({ token });
