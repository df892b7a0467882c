import type { DateKey } from 'domain/dateKeys';
import { signedInRequest } from '@/core/backend/session';
import { saveDataFile } from '@/platform/saveFile';

export const dataExportFileName = (day: DateKey) => `kelva-data-${day}.json`;

/** Fetches all that the account holds, and only then asks for a folder. */
export async function exportData(day: DateKey) {
  const data = await signedInRequest('AUTH_NOT_CONNECTED')('/v1/me/data-export');
  return saveDataFile(dataExportFileName(day), JSON.stringify(data, null, 2));
}
