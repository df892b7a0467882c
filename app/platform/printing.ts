import { File } from 'expo-file-system';
import { deleteSharedFiles } from './sharedFiles';
import { sharedFolder } from './sharedFolder';

/** A4 in points. A phone would set the text as large as its own, which the paper has no room for. */
const page = { width: 595, height: 842, textZoom: 100 };

/** The installed app lacks what it takes to print or to share a file. */
export const PRINTING_UNAVAILABLE = 'REPORT_NATIVE_UNAVAILABLE';

const orUnavailable = () => {
  throw new Error(PRINTING_UNAVAILABLE);
};

// Both services look for their native side as soon as they load, so only when they are needed.
const loadPrint = () => import('expo-print').catch(orUnavailable);
const loadSharing = () => import('expo-sharing').catch(orUnavailable);

/** Opens the system's print dialog. */
export async function printPage(html: string): Promise<void> {
  const { printAsync } = await loadPrint();
  await printAsync({ html, ...page });
}

/** Makes a PDF and hands it to the share sheet; none of the earlier ones is kept. */
export async function sharePdf(html: string, name: string): Promise<void> {
  const [{ printToFileAsync }, { shareAsync }] = await Promise.all([loadPrint(), loadSharing()]);
  deleteSharedFiles();
  const place = sharedFolder();
  place.create({ intermediates: true });
  const { uri } = await printToFileAsync({ html, ...page });
  const file = new File(place, name);
  await new File(uri).move(file);
  await shareAsync(file.uri, {
    mimeType: 'application/pdf',
    UTI: 'com.adobe.pdf',
    dialogTitle: 'فرستادن گزارش',
  });
}
