import { z } from 'zod';

/** The same schema, but whatever is wrong inside is refused with this one code. */
export function refusedAs<T>(code: string, schema: z.ZodType<T>) {
  return z.unknown().transform((value, context): T => {
    const { success, data } = schema.safeParse(value);
    if (success) return data;
    context.addIssue({ code: 'custom', message: code });
    return z.NEVER;
  });
}
