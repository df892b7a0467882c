import { z } from 'zod';
import type { DateKey } from '../dateKeys';
import type { ExperienceMode } from '../experience';
import {
  normalizePartnerInvite,
  type PartnerScope,
  type PartnerWellbeing,
  partnerScopeIds,
  partnerWellbeing,
  validPartnerInvite,
} from '../partner';
import type { DateRange } from './cycle';
import { refusedAs } from './refusedAs';

export const savePartnerRequest = z.object({
  scopes: z.array(z.enum(partnerScopeIds)),
  wellbeing: z.enum(Object.keys(partnerWellbeing) as PartnerWellbeing[]).nullable(),
  expectedRevision: z.int().min(0),
});
export type SavePartnerRequest = z.infer<typeof savePartnerRequest>;

export const partnerCodeRequest = z.object({
  code: refusedAs(
    'PARTNER_INVITE_INVALID',
    z.string().max(64).refine(validPartnerInvite).transform(normalizePartnerInvite),
  ),
});
export type PartnerCodeRequest = z.input<typeof partnerCodeRequest>;

export const partnerLinkParams = z.object({ id: z.uuid() });

export type PartnerInvite = { code: string };

/** Her data as both sides of a link see them; only what she shares is there. */
export type PartnerSharedView = {
  /** Tells of trying or of a pregnancy only when that is shared. */
  experience: ExperienceMode;
  scopes: PartnerScope[];
  /** The window takes the place of the estimated start once that has gone by. */
  cycle?: { day?: number; periodStart?: DateKey; window?: DateRange };
  fertility?: { window?: DateRange; ovulationDate?: DateKey };
  pregnancy?: { weeks: number; days: number; dueDate: DateKey };
  wellbeing?: PartnerWellbeing;
  support?: true;
};

export type PartnerConnection = {
  id: string;
  /** The other person's, perhaps empty. */
  name: string;
  role: 'owner' | 'companion';
};

export type PartnerSnapshot = {
  connection: PartnerConnection | null;
  scopes: PartnerScope[];
  wellbeing: PartnerWellbeing | null;
  revision: number;
  /** Nobody has accepted it yet. */
  invite: { expiresAt: string } | null;
  shared: PartnerSharedView | null;
};
