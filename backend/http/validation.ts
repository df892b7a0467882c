import type { FastifySchemaCompiler, FastifyTypeProvider } from 'fastify';
import type { z } from 'zod';
import { ApiError } from './errors';

/** Gives handlers the types of the schemas that checked their request. */
export interface ZodTypes extends FastifyTypeProvider {
  validator: this['schema'] extends z.ZodType ? z.output<this['schema']> : unknown;
}

/** A schema may name the code of a refusal as the message of its check. */
const isCode = (message: string) => /^[A-Z_]+$/.test(message);

export const checkRequest: FastifySchemaCompiler<z.ZodType> =
  ({ schema }) =>
  (data) => {
    const { success, data: value, error } = schema.safeParse(data);
    if (success) return { value };
    const code = error.issues.find(({ message }) => isCode(message))?.message;
    return { error: new ApiError(400, code ?? 'INVALID_REQUEST') };
  };
