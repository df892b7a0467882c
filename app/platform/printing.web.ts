export const PRINTING_UNAVAILABLE = 'REPORT_NATIVE_UNAVAILABLE';

/** The browser's print dialog, which also saves a PDF; the page is gone once it closes. */
export async function printPage(html: string): Promise<void> {
  const frame = document.createElement('iframe');
  frame.style.cssText = 'position:fixed;width:0;height:0;border:0';
  frame.srcdoc = html;
  const loaded = new Promise((resolve) => frame.addEventListener('load', resolve, { once: true }));
  document.body.append(frame);
  await loaded;
  const { contentWindow } = frame;
  if (!contentWindow) throw new Error(PRINTING_UNAVAILABLE);
  await contentWindow.document.fonts.ready;
  contentWindow.addEventListener('afterprint', () => frame.remove(), { once: true });
  contentWindow.print();
}

export const sharePdf = printPage;
