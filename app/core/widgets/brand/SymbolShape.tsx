import { body, dots, symbolFrame } from '@/assets/branding/outlines.json';
import { Path } from '@/platform/drawing';

export const SYMBOL_VIEW = `0 0 ${symbolFrame} ${symbolFrame}`;

/** The letter "ک" under its three dots, inside a drawing of `SYMBOL_VIEW`. */
export function SymbolShape({ ink, accent }: { ink: string; accent: string }) {
  return (
    <>
      <Path d={body} fill={ink} />
      <Path d={dots.join('')} fill={accent} />
    </>
  );
}
