import type { SectionKey } from './doctorSections';
import type { PatternTable } from './patternTables';

export type ReportChart =
  | { kind: 'cycles'; bars: { label: string; length: number; period: number }[] }
  | { kind: 'line'; label: string; unit: string; points: LinePoint[] }
  | ({ kind: 'pattern'; label: string } & PatternTable);

type LinePoint = { date: string; label: string; value: number };

export type ReportBlock = {
  key: SectionKey;
  title: string;
  lines: string[];
  /** On the page it stands in place of the lines. */
  table?: { head: string[]; rows: string[][] };
  /** What the page still says below its table. */
  pageLines?: string[];
  charts: ReportChart[];
};

export type LabelledText = { label: string; value: string };

/** What is said in the summary alone has no block. */
export type Section = {
  /** What a doctor has to know before all else; several sections may say it. */
  first?: string;
  block?: ReportBlock;
  tiles?: LabelledText[];
  overview?: string[];
};
