/*
 * Brings a font's module number to a file on the device first, since `base64` reads from a file
 * there.
 */
import { Asset } from 'expo-asset';
import { File } from 'expo-file-system';

/** A packaged font as base64. */
export async function fontBase64(module: number): Promise<string> {
  const { localUri } = await Asset.fromModule(module).downloadAsync();
  if (!localUri) throw new Error('FONT_MISSING');
  return new File(localUri).base64();
}
