import type { SavedFile } from './saveFile';

/** The browser puts it where it puts every download. */
export async function saveDataFile(name: string, text: string): Promise<SavedFile> {
  const address = URL.createObjectURL(new Blob([text], { type: 'application/json' }));
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  link.click();
  URL.revokeObjectURL(address);
  return 'saved';
}
