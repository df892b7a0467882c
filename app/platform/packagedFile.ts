import { Asset } from 'expo-asset';
import { File } from 'expo-file-system';

/** A font or picture that came with the app, as base64. */
export async function packagedBase64(module: number): Promise<string> {
  const asset = Asset.fromModule(module);
  if (asset.localUri && !asset.localUri.includes(':')) {
    // An Android picture is known by its name inside the app, which no file can be read by.
    asset.localUri = null;
    asset.downloaded = false;
  }
  const { localUri } = await asset.downloadAsync();
  if (!localUri) throw new Error('FILE_MISSING');
  return new File(localUri).base64();
}
