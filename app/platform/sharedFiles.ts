/*
 * Deletes the share folder with its contents, if there is one.
 */
import { sharedFolder } from './sharedFolder';

export function deleteSharedFiles() {
  const folder = sharedFolder();
  if (folder.exists) folder.delete();
}
