import { toUiDigits } from 'domain/digits';
import { printColors } from './printColors';

const { ink, muted, line, soft, accent, track, cycle } = printColors;

/** Every character as an escape, so that no name can end the string or the style sheet. */
const cssString = (text: string): string =>
  `"${[...toUiDigits(text)].map((character) => `\\${character.codePointAt(0)?.toString(16)} `).join('')}"`;

/** Who the report is about and how far it reaches, on every sheet. */
export const runningHeader = (name: string, range: string): string => `
@page {
  @top-right { content: ${cssString(name)}; font: 9pt Vazirmatn; color: ${muted}; direction: rtl; }
  @top-left { content: ${cssString(range)}; font: 9pt Vazirmatn; color: ${muted}; direction: rtl; }
  @bottom-left {
    content: counter(page) " / " counter(pages);
    font: 9pt Vazirmatn, sans-serif; color: ${muted}; direction: ltr;
  }
}`;

export const pageCss = `
@page { size: A4; margin: 22mm 13mm 16mm; }
* { box-sizing: border-box; -webkit-print-color-adjust: exact; print-color-adjust: exact; }
body {
  margin: 0; color: ${ink}; direction: rtl; overflow-wrap: anywhere;
  font: 10pt/1.7 Vazirmatn, sans-serif;
}
h1 { margin: 0; font-size: 17pt; font-weight: 700; }
h2 {
  margin: 6mm 0 2mm; padding-bottom: 1mm; border-bottom: 1px solid ${line};
  font-size: 12pt; font-weight: 700; break-after: avoid;
}
p, dl, dd, figure { margin: 0; }
ul { margin: 2mm 0 0; padding: 0 5mm 0 0; }
li, td, .patient p { white-space: pre-wrap; }
.head {
  display: flex; justify-content: space-between; padding-bottom: 3mm;
  border-bottom: 2px solid ${accent};
}
.brand { color: ${accent}; font-size: 15pt; font-weight: 700; }
.mode, .meta dt, .greg { color: ${muted}; font-size: 9.5pt; }
.meta { display: grid; grid-template-columns: auto 1fr; gap: 0 3mm; margin-top: 1mm; }
.greg { display: block; text-align: right; }
.first { margin-top: 4mm; font-size: 13pt; font-weight: 700; }
.note { margin-top: 3mm; padding: 2mm 3mm; background: ${soft}; color: ${muted}; font-size: 9pt; }
.tiles { display: flex; gap: 3mm; margin-top: 4mm; break-inside: avoid; }
.tile { flex: 1; max-width: 60mm; padding: 2mm 3mm; border: 1px solid ${line}; }
.tile span { display: block; color: ${muted}; font-size: 8.5pt; }
.tile b { font-size: 13pt; }
.overview { margin-top: 4mm; padding: 0 4mm 3mm; background: ${soft}; }
.overview h2 { margin-top: 0; padding-top: 3mm; }
.overview .note { margin-top: 2mm; padding: 0; }
figcaption { color: ${muted}; font-size: 8pt; }
.chart { margin: 2mm 0 4mm; break-inside: avoid; }
[data-section="cycles"], .measurement-charts { break-inside: avoid; }
table { width: 100%; border-collapse: collapse; table-layout: fixed; }
thead { display: table-header-group; break-after: avoid; }
tr { break-inside: avoid; }
[data-section="notes"] tr { break-inside: auto; }
.data { font-size: 9.5pt; }
.data th, .data td {
  padding: 1.5mm 2mm; border: 1px solid ${line}; text-align: right; vertical-align: top;
  box-decoration-break: clone;
}
.data th { background: ${soft}; color: ${muted}; font-size: 9pt; font-weight: 400; }
.data th:first-child:nth-last-child(3) { width: 27%; }
.data th:nth-child(2):nth-last-child(2) { width: 17%; }
[data-section="notes"] .data th:first-child { width: 28%; }
.pattern { font-size: 9pt; text-align: center; }
.pattern th { font-weight: 400; }
.pattern thead th { font-size: 8pt; }
.pattern th, .pattern td { height: 5mm; padding: 0; border: 1px solid #fff; }
.pattern td { background: ${soft}; }
.pattern .p-name { width: 32mm; text-align: right; }
.pattern .on { color: #fff; font-weight: 700; }
.bar-row { display: flex; align-items: center; gap: 2mm; }
.bar-label { width: 22mm; color: ${muted}; font-size: 9pt; }
.bar-value { width: 14mm; font-size: 9pt; }
.bar-track { flex: 1; height: 4mm; background: ${track}; }
.bar { height: 100%; background: ${cycle}; }
.bar-period { height: 100%; background: ${accent}; }
.legend { margin-top: 1mm; }
.key { display: inline-block; width: 3mm; height: 3mm; margin: 0 2mm 0 1mm; }
.line-head, .line-foot { display: flex; justify-content: space-between; font-size: 9pt; }
.line-foot, .line-head span { color: ${muted}; }
.line-svg { display: block; width: 100%; height: auto; direction: ltr; }
`;
