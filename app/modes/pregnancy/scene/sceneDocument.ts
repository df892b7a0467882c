/*
 * Builds a complete HTML page as one string: styles, the palette as CSS variables, the stage list
 * with its sheet as JSON, and the script that draws them. Everything is inline because the page's
 * own policy refuses outside sources.
 */
import { sceneScript } from 'domain/pregnancyScene';
import type { Palette } from '@/core/design/palettes';
import { type PregnancyStage, pregnancyStages } from '../stages';
import { sceneCss } from './sceneCss';

/**
 * Images may come from data: addresses alone, so the sheet has to be passed as one; a file or web
 * address would stay blank.
 */
const policy = [
  "default-src 'none'",
  'img-src data:',
  "style-src 'unsafe-inline'",
  "script-src 'unsafe-inline'",
  "connect-src 'none'",
].join('; ');

/**
 * Placed after sceneCss in the page, so at equal specificity these rules win: the scene fills the
 * page instead of being 330px high.
 */
const pageCss = `
* { box-sizing: border-box; }
html, body { height: 100%; margin: 0; overflow: hidden; background: var(--surface); }
.scene { height: 100%; }
.picture { transition: none; }
`;

/** The whole page of one sheet of pictures, which never reaches the network. */
export function pregnancySceneDocument(
  sheet: string,
  atlas: PregnancyStage['atlas'],
  { home }: Palette,
): string {
  // The one sheet that the page holds is its first.
  const stages = pregnancyStages.map((stage) =>
    stage.atlas === atlas ? { ...stage, atlas: 0 } : stage,
  );
  const data = JSON.stringify({ sheet, stages }).replaceAll('<', '\\u003c');
  // Each key of the home palette becomes a variable of the same name, peach turning into --peach,
  // so renaming a key also breaks the var() that uses it in sceneCss.
  const colours = Object.entries(home).map(([name, colour]) => `--${name}: ${colour};`);
  return `<!doctype html>
<html data-motion="off">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<meta http-equiv="Content-Security-Policy" content="${policy}">
<style>:root { ${colours.join(' ')} }${sceneCss}${pageCss}</style>
</head>
<body>
<div class="scene" data-kind="early" aria-hidden="true">
<i class="halo"></i><i class="orbit"></i><i class="orbit second"></i><i class="membrane"></i>
<div class="particles"></div>
<div class="float"><div class="fetus-scale"><i class="picture"></i></div></div>
<i class="sheen"></i><i class="floor"></i>
</div>
<script type="application/json" id="scene-data">${data}</script>
<script>${sceneScript}</script>
</body>
</html>`;
}
