import regular from '@expo-google-fonts/vazirmatn/400Regular/Vazirmatn_400Regular.ttf';
import bold from '@expo-google-fonts/vazirmatn/700Bold/Vazirmatn_700Bold.ttf';
import { packagedBase64 } from '@/platform/packagedFile';

let rules: Promise<string> | undefined;

/**
 * The typeface as part of the page, read once. Without it the page is still readable, so a failure
 * gives none, and the next report tries again.
 */
export function reportFontCss(): Promise<string> {
  rules ??= Promise.all([fontRule(regular, 400), fontRule(bold, 700)]).then(
    (both) => both.join(''),
    () => {
      rules = undefined;
      return '';
    },
  );
  return rules;
}

async function fontRule(module: number, weight: number): Promise<string> {
  const source = `url(data:font/ttf;base64,${await packagedBase64(module)}) format("truetype")`;
  return `@font-face{font-family:Vazirmatn;font-weight:${weight};src:${source}}`;
}
