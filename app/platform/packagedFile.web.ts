/*
 * Fetches a bundled asset and turns its bytes into base64.
 */
import { Asset } from 'expo-asset';

export async function packagedBase64(module: number): Promise<string> {
  const reply = await fetch(Asset.fromModule(module).uri);
  if (!reply.ok) throw new Error('FILE_MISSING');
  const bytes = new Uint8Array(await reply.arrayBuffer());
  let text = '';
  // btoa refuses characters above 255, so each byte becomes one character.
  for (const byte of bytes) text += String.fromCharCode(byte);
  return btoa(text);
}
