import { mayContact } from 'domain/address';
import { serverAddress } from './buildSettings';
import { withTimeLimit } from './timeLimit';

const TIME_LIMIT = 15_000;

/** Public content needs no sign-in and says nothing about who reads it. */
export const fetchContent = (path: string): Promise<unknown> => ask(path);

/** Tells the back end something, without saying who tells it. */
export async function sendPublic(path: string, body: object): Promise<void> {
  const headers = { 'content-type': 'application/json' };
  await ask(path, { method: 'POST', headers, body: JSON.stringify(body) });
}

async function ask(path: string, options?: RequestInit): Promise<unknown> {
  if (!mayContact(serverAddress)) throw new Error('CONTENT_NOT_CONNECTED');
  return withTimeLimit(TIME_LIMIT, async (signal) => {
    const reply = await fetch(serverAddress + path, { ...options, signal });
    if (!reply.ok) throw new Error('CONTENT_UNAVAILABLE');
    return reply.json();
  });
}
