import { mayContact } from 'domain/address';
import { serverAddress } from './buildSettings';

const TIME_LIMIT = 15_000;

/** Public content needs no sign-in and says nothing about who reads it. */
export async function fetchContent(path: string): Promise<unknown> {
  if (!mayContact(serverAddress)) throw new Error('CONTENT_NOT_CONNECTED');
  const reply = await fetch(serverAddress + path, { signal: AbortSignal.timeout(TIME_LIMIT) });
  if (!reply.ok) throw new Error('CONTENT_UNAVAILABLE');
  return reply.json();
}
