import type { FastifyPluginAsync, RawServerDefault } from 'fastify';
import type { Cipher } from '../assistant/cipher';
import type { Clock } from '../clock';
import type { Pool } from '../db/pool';
import type { ZodTypes } from './validation';

/** What every resource gets to work with. */
export type Services = { pool: Pool; clock: Clock; cipher: Cipher };

/** The routes of one resource. Schemas are zod's; handlers return the JSON value to answer. */
export type Resource<Needs extends Services = Services> = FastifyPluginAsync<
  Needs,
  RawServerDefault,
  ZodTypes
>;
