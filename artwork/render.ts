/*
 * Turns SVG text into image files by drawing it on a canvas in headless Chromium. Up to four pages
 * share one queue of pictures; each page takes the next, has it rasterised and writes the file
 * before taking another.
 */
import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, extname } from 'node:path';
import sparticuz from '@sparticuz/chromium';
import { chromium, type Page } from 'playwright-core';

/** One drawing and the file it becomes; the ending (.webp, .png) decides the format. */
export type Picture = {
  svg: string;
  file: string;
  width: number;
  height: number;
  /** Of lossy WebP, from 0 to 1. */
  quality?: number;
};

const formats: Record<string, string> = { '.webp': 'image/webp', '.png': 'image/png' };
const PAGES_AT_ONCE = 4;

/** Renders vector drawings to image files; what a drawing leaves empty stays transparent. */
export async function renderPictures(pictures: Picture[]): Promise<void> {
  const browser = await chromium.launch({
    executablePath: await sparticuz.executablePath(),
    args: sparticuz.args,
  });
  try {
    // A copy, because shift() empties the queue and the caller's array must stay whole.
    const waiting = [...pictures];
    const renderNext = async (page: Page): Promise<void> => {
      // shift() runs without an await in between, so no two pages can get the same picture.
      for (let picture = waiting.shift(); picture; picture = waiting.shift()) {
        await mkdir(dirname(picture.file), { recursive: true });
        await writeFile(picture.file, await rasterise(page, picture));
      }
    };
    const pages = Array.from({ length: Math.min(PAGES_AT_ONCE, pictures.length) }, () =>
      browser.newPage().then(renderNext),
    );
    // The first failure rejects the whole call and closes the browser; files already written
    // remain.
    await Promise.all(pages);
  } finally {
    await browser.close();
  }
}

async function rasterise(page: Page, picture: Picture): Promise<Buffer> {
  const type = formats[extname(picture.file)];
  // The lookup is case-sensitive: ".PNG" ends here too.
  if (!type) throw new Error(`No image format for ${picture.file}`);
  const { svg, width, height, quality = 0.9 } = picture;
  // The callback runs inside the page and can't see variables of this module, so everything it
  // needs is passed as an argument.
  const dataUrl = await page.evaluate(
    async ({ svg, width, height, type, quality }) => {
      const image = new Image(width, height);
      image.src = URL.createObjectURL(new Blob([svg], { type: 'image/svg+xml' }));
      await image.decode();
      URL.revokeObjectURL(image.src);
      const canvas = document.createElement('canvas');
      canvas.width = width;
      canvas.height = height;
      canvas.getContext('2d')?.drawImage(image, 0, 0, width, height);
      return canvas.toDataURL(type, quality);
    },
    { svg, width, height, type, quality },
  );
  const prefix = `data:${type};base64,`;
  // For a type it can't encode, toDataURL() silently returns PNG; the prefix reveals that before a
  // wrong file is written.
  if (!dataUrl.startsWith(prefix)) throw new Error(`The browser can't write ${type}`);
  return Buffer.from(dataUrl.slice(prefix.length), 'base64');
}
