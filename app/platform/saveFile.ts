import { Directory } from 'expo-file-system';

export type SavedFile = 'saved' | 'cancelled';

/** Where newer phones let her choose: the picker would else begin where they allow no folder. */
const documents = 'content://com.android.externalstorage.documents/document/primary%3ADocuments';

async function pickFolder(): Promise<Directory | undefined> {
  try {
    return await Directory.pickDirectoryAsync(documents);
  } catch (failure) {
    const { code = '', message = '' } =
      failure instanceof Error ? (failure as FailureWithCode) : {};
    if (/cancel/i.test(`${code} ${message}`)) return undefined;
    throw new Error('FILE_WRITE_FAILED');
  }
}

type FailureWithCode = Error & { code?: string };

/** Writes a JSON text into a folder that she picks. */
export async function saveDataFile(name: string, text: string): Promise<SavedFile> {
  const folder = await pickFolder();
  if (!folder) return 'cancelled';
  try {
    folder.createFile(name, 'application/json').write(text);
  } catch {
    throw new Error('FILE_WRITE_FAILED');
  }
  return 'saved';
}
