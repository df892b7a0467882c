import type {
  PartnerCodeRequest,
  PartnerInvite,
  PartnerSnapshot,
  SavePartnerRequest,
} from 'domain/api/partner';
import { normalizePartnerInvite } from 'domain/partner';
import { signedInRequest } from '@/core/backend/session';

const ask = signedInRequest('AUTH_NOT_CONNECTED', '/v1/me/partner');

/** Nothing of it stays on the phone: what is shared may change or end at any time. */
export const partnerRepository = {
  snapshot: () => ask<PartnerSnapshot>(''),
  saveSettings: (settings: SavePartnerRequest) => ask('/preferences', 'PUT', settings),
  createInvite: () => ask<PartnerInvite>('/invite', 'POST'),
  cancelInvite: () => ask('/invite', 'DELETE'),
  validateInvite: (code: string) => sendCode('/validate', code),
  acceptInvite: (code: string) => sendCode('/accept', code),
  disconnect: (id: string) => ask(`/links/${encodeURIComponent(id)}`, 'DELETE'),
};

function sendCode(path: string, code: string) {
  const body: PartnerCodeRequest = { code: normalizePartnerInvite(code) };
  return ask(path, 'POST', body);
}
