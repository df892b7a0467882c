import type { ReportBlock } from '../doctorBlocks';
import { chartHtml } from './chartHtml';
import { esc, escWithUnits } from './html';

/** One section of the page. */
export function blockHtml(block: ReportBlock): string {
  const charts = block.charts.map(chartHtml).join('');
  const group = block.key === 'measurements' ? ' class="measurement-charts"' : '';
  return [
    `<section data-section="${block.key}"><h2>${esc(block.title)}</h2>`,
    charts && `<div${group}>${charts}</div>`,
    block.table ? tableHtml(block.table) : '',
    listHtml(linesOnPage(block)),
    '</section>',
  ].join('');
}

function tableHtml({ head, rows }: { head: string[]; rows: string[][] }): string {
  const titles = head.map((title) => `<th>${esc(title)}</th>`).join('');
  const body = rows.map((row) => `<tr>${row.map(cellHtml).join('')}</tr>`).join('');
  return `<table class="data"><thead><tr>${titles}</tr></thead><tbody>${body}</tbody></table>`;
}

/** A reading stands from left to right; what she wrote herself may end with one, and does not. */
const cellHtml = (text: string) =>
  /^[\d.]+ °C$/.test(text)
    ? `<td><bdi dir="ltr">${esc(text)}</bdi></td>`
    : `<td>${escWithUnits(text)}</td>`;

/** A table says what the lines say. */
function linesOnPage({ table, lines, pageLines = [] }: ReportBlock): string[] {
  if (table) return pageLines;
  return [...lines, ...pageLines.filter((line) => !lines.includes(line))];
}

function listHtml(lines: string[]): string {
  const items = lines.filter(Boolean).map((line) => `<li>${escWithUnits(line)}</li>`);
  return items.length > 0 ? `<ul>${items.join('')}</ul>` : '';
}
