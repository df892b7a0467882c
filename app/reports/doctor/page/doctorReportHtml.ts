import type { LabelledText } from '../doctorBlocks';
import type { DoctorReport } from '../doctorReport';
import { blockHtml } from './blockHtml';
import { esc, escWithUnits } from './html';
import { pageCss, runningHeader } from './pageCss';

/** `name` is printed on the page and kept nowhere. */
type Options = { name: string; fontCss: string };

/** The report as a page that needs nothing beside itself. */
export function doctorReportHtml(report: DoctorReport, { name, fontCss }: Options): string {
  const owner = name.trim();
  const css = `${fontCss}${pageCss}${runningHeader(owner || report.title, report.range)}`;
  return `<!DOCTYPE html>
<html lang="fa" dir="rtl">
<head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><title>${esc(report.title)}</title><style>${css}</style></head>
<body>
${headHtml(report, owner)}
${report.first ? `<p class="first">${esc(report.first)}</p>` : ''}
<p class="note">${esc(report.disclaimer)} این گزارش جای معاینه را نمی‌گیرد.</p>
${tilesHtml(report.summary)}
${overviewHtml(report)}
${report.blocks.map(blockHtml).join('\n')}
</body>
</html>`;
}

function headHtml(report: DoctorReport, owner: string): string {
  const gregorian = esc(report.gregorianRange.replace(' تا ', ' to '));
  const rows = [
    owner && `<dt>نام</dt><dd>${esc(owner)}</dd>`,
    `<dt>بازهٔ گزارش</dt><dd>${esc(report.range)}<span dir="ltr" class="greg">${gregorian}</span></dd>`,
    `<dt>تاریخ ساخت</dt><dd>${esc(report.created)}</dd>`,
  ];
  const mode = report.mode ? `<p class="mode">${esc(report.mode)}</p>` : '';
  return `<header class="head"><div><h1>${esc(report.title)}</h1>${mode}<dl class="meta">${rows.join('')}</dl></div><div class="brand">کلوا</div></header>`;
}

function tilesHtml(summary: LabelledText[]): string {
  const tiles = summary.map(
    ({ label, value }) => `<div class="tile"><span>${esc(label)}</span><b>${esc(value)}</b></div>`,
  );
  return tiles.length > 0 ? `<div class="tiles">${tiles.join('')}</div>` : '';
}

function overviewHtml({ patient, overview, coverage }: DoctorReport): string {
  const rows = patient.map(
    ({ label, value }) => `<p><b>${esc(label)}:</b> ${escWithUnits(value)}</p>`,
  );
  const lines = overview.map((line) => `<li>${escWithUnits(line)}</li>`);
  const list = lines.length > 0 ? `<ul>${lines.join('')}</ul>` : '';
  return `<section class="overview"><h2>خلاصه برای پزشک</h2><div class="patient">${rows.join('')}</div>${list}<p class="note">${esc(coverage)}</p></section>`;
}
