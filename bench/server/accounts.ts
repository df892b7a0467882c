import type { DateKey } from 'domain/dateKeys';
import { type Request, request } from './load';

/** Somebody with records, and what is needed to add to them. */
export type Account = {
  id: string;
  token: string;
  today: DateKey;
  starts: DateKey[];
  days: DateKey[];
};

export const readRow = ({ id, token }: Account): Request => {
  const text = request('GET', `/one-row/${id}`, token);
  return () => text;
};

export const writeRow = ({ id, token }: Account): Request => {
  const text = request('PUT', `/one-row/${id}`, token);
  return () => text;
};

export const readCycle = ({ token }: Account): Request => {
  const text = request('GET', '/v1/me/cycle', token);
  return () => text;
};

/** Every save names the revision that the one before it left. */
export const saveDay = ({ token, today }: Account): Request => {
  let revision = 0;
  return () => {
    const entry = {
      date: today,
      symptoms: ['خستگی', 'کمردرد'],
      note: '',
      waterGlasses: revision % 8,
      medications: [],
      revision,
    };
    revision += 1;
    return request(
      'PUT',
      '/v1/me/daily',
      token,
      JSON.stringify({ dataClass: 'real', entries: [entry] }),
    );
  };
};

/** She marks the last day of her period, and clears it again. */
export const savePeriod = ({ token, starts, days }: Account): Request => {
  const journals = [days, days.slice(0, -1)].map((kept) =>
    JSON.stringify({ dataClass: 'real', starts, days: kept }).slice(1),
  );
  let expectedRevision = 0;
  return () => {
    expectedRevision += 1;
    return request(
      'PUT',
      '/v1/me/cycle/journal',
      token,
      `{"expectedRevision":${expectedRevision},${journals[expectedRevision % 2]}`,
    );
  };
};
