import { daysBetween } from 'domain/dateKeys';
import type { ReportChart } from '../doctorBlocks';
import { PERIOD_ROW } from '../patternTables';
import { reportNumber } from '../reportWords';
import { esc } from './html';
import { heatRgb, printColors } from './printColors';

type ChartOf<Kind extends ReportChart['kind']> = Extract<ReportChart, { kind: Kind }>;

export function chartHtml(chart: ReportChart): string {
  if (chart.kind === 'cycles') return cycleBars(chart);
  return chart.kind === 'line' ? lineChart(chart) : heatTables(chart);
}

const percent = (share: number) => `${(share * 100).toFixed(1)}%`;

function cycleBars({ bars }: ChartOf<'cycles'>): string {
  const scale = Math.max(35, ...bars.map(({ length }) => length));
  const rows = bars.map(({ label, length, period }) => {
    const width = percent(Math.min(period, length) / length);
    const periodPart = period > 0 ? `<div class="bar-period" style="width:${width}"></div>` : '';
    return `<div class="bar-row"><span class="bar-label">${esc(label)}</span><div class="bar-track"><div class="bar" style="width:${percent(length / scale)}">${periodPart}</div></div><span class="bar-value">${length} روز</span></div>`;
  });
  const key = (color: string) => `<i class="key" style="background:${color}"></i>`;
  return `<figure class="chart">${rows.join('')}<figcaption class="legend">${key(printColors.accent)}پریود ${key(printColors.cycle)}بقیهٔ چرخه</figcaption></figure>`;
}

const COLUMNS = 16;

/** A wide table is cut into several that fit the page. */
function heatTables(chart: ChartOf<'pattern'>): string {
  const starts = chart.columns.map((_, index) => index).filter((index) => index % COLUMNS === 0);
  return starts.map((from) => heatTable(chart, from)).join('');
}

function heatTable(chart: ChartOf<'pattern'>, from: number): string {
  const { columns, rows, eligible, label } = chart;
  const part = <Item>(items: Item[]) => items.slice(from, from + COLUMNS);
  const row = (name: string, cells: string[]) =>
    `<tr><th class="p-name">${esc(name)}</th>${cells.join('')}</tr>`;

  const head = row(
    eligible ? 'روز چرخه' : 'بازه',
    part(columns).map((column) => `<th>${esc(column)}</th>`),
  );
  const body = rows.map(({ label: name, cells }) => {
    const rgb = name === PERIOD_ROW ? heatRgb.period : heatRgb.symptom;
    return row(
      name,
      part(cells).map((count, index) => heatCell(chart, from + index, count, rgb)),
    );
  });
  const reached = eligible
    ? row(
        'چرخه‌های قابل بررسی',
        part(eligible).map((count) => `<td>${count}</td>`),
      )
    : '';
  // A day is as wide in the last part as in the first, however few are left for it.
  const share = part(columns).length / COLUMNS;
  const width = eligible ? ` style="width:calc(32mm + (100% - 32mm) * ${share})"` : '';
  const isCut = eligible && Number(columns.at(-1)) >= 35;
  const cut = isCut ? ' نمودار تا روز 35 است؛ تاریخ همهٔ ثبت‌ها در جدول آمده است.' : '';
  return `<figure class="chart"><table class="pattern"${width}><thead>${head}</thead><tbody>${body.join('')}${reached}</tbody></table><figcaption>${esc(label)}${cut}</figcaption></figure>`;
}

function heatCell(chart: ChartOf<'pattern'>, column: number, count: number, rgb: string): string {
  if (chart.unreached?.[column]) return '<td>نرسیده</td>';
  if (count === 0) return '<td>-</td>';
  const full = chart.eligible ? (chart.eligible[column] ?? 0) : chart.max;
  const ratio = Math.min(1, count / Math.max(1, full));
  const strength = (0.15 + 0.85 * ratio).toFixed(1);
  const on = ratio > 0.55 ? ' class="on"' : '';
  return `<td${on} style="background:rgba(${rgb},${strength})">${count}</td>`;
}

const plot = { left: 54, right: 582, top: 18, height: 114 };

function lineChart({ label, unit, points }: ChartOf<'line'>): string {
  const [first] = points;
  const last = points.at(-1);
  if (!first || !last) return '';
  const values = points.map(({ value }) => value);
  const [lowest, highest] = [Math.min(...values), Math.max(...values)];
  const air = lowest === highest ? 0.5 : 0;
  const [low, high] = [lowest - air, highest + air];
  const written = (value: number) => reportNumber(value, unit === '°C' ? 2 : 1);

  const span = Math.max(1, daysBetween(first.date, last.date));
  const places = points.map(({ date, value }) => {
    const x = plot.right - (daysBetween(first.date, date) / span) * (plot.right - plot.left);
    const y = plot.top + ((high - value) / (high - low)) * plot.height;
    return { x: x.toFixed(1), y: y.toFixed(1) };
  });
  const guides = [0, 0.5, 1].map((fraction) => {
    const y = plot.top + fraction * plot.height;
    const value = written(high - fraction * (high - low));
    return `<line x1="${plot.left}" x2="${plot.right}" y1="${y}" y2="${y}" stroke="${printColors.line}" stroke-dasharray="4 4"/><text x="46" y="${y + 4}" text-anchor="end" direction="ltr" font-size="12" fill="${printColors.muted}">${value}</text>`;
  });
  const line = `<polyline points="${places.map(({ x, y }) => `${x},${y}`).join(' ')}" fill="none" stroke="${printColors.accent}" stroke-width="2" stroke-linejoin="round"/>`;
  const dots = places
    .map(({ x, y }) => `<circle cx="${x}" cy="${y}" r="3" fill="${printColors.accent}"/>`)
    .join('');
  const drawing = [...guides, line, points.length <= 40 ? dots : ''].join('');
  return `<figure class="chart"><div class="line-head"><b>${esc(label)} (<bdi dir="ltr">${esc(unit)}</bdi>)</b><span>${points.length} ثبت، از ${written(lowest)} تا ${written(highest)}</span></div><svg class="line-svg" viewBox="0 0 600 150" role="img" aria-label="${esc(label)}" direction="ltr">${drawing}</svg><div class="line-foot"><span>${esc(first.label)}</span><span>${esc(last.label)}</span></div><figcaption>زمان از راست به چپ است؛ فاصلهٔ نقاط متناسب با فاصلهٔ تاریخ‌هاست. خط فقط ثبت‌ها را به هم وصل می‌کند؛ مقدار روزهای بین آن‌ها معلوم نیست. مقیاس عمودی با داده‌ها تنظیم شده است.</figcaption></figure>`;
}
