import { showDialog } from './dialogs';

/** Many browsers have no way to share: she gets the text to paste it herself, and is told so. */
export async function shareText(text: string): Promise<void> {
  if (!navigator.share) {
    await navigator.clipboard.writeText(text);
    showDialog({
      title: 'متن کپی شد',
      message: 'این مرورگر پنجرهٔ هم‌رسانی ندارد. متن را هر جا که می‌خواهی بچسبان و بفرست.',
    });
    return;
  }
  try {
    await navigator.share({ text });
  } catch (error) {
    if (!(error instanceof DOMException && error.name === 'AbortError')) throw error;
  }
}
