import type { LabelledText, ReportRecords } from './doctorReport';
import type { SectionKey } from './doctorSections';
import type { PatternTable } from './patternTables';
import { backgroundSection } from './sections/backgroundSection';
import { bleedingSection, cyclesSection, periodsSection } from './sections/cycleSections';
import { medicationsSection, notesSection, sexSection } from './sections/loggedSections';
import { fertilitySection, measurementsSection } from './sections/measuredSections';
import { pregnancySection } from './sections/pregnancySection';
import { symptomsSection } from './sections/symptomsSection';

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

/** What is said in the summary alone has no block. */
export type Section = { block?: ReportBlock; tiles?: LabelledText[]; overview?: string[] };

/** In the order of the page, whatever the order of the switches. */
export const sections: { key: SectionKey; build: (records: ReportRecords) => Section }[] = [
  { key: 'background', build: backgroundSection },
  { key: 'pregnancy', build: pregnancySection },
  { key: 'cycles', build: cyclesSection },
  { key: 'periods', build: periodsSection },
  { key: 'bleeding', build: bleedingSection },
  { key: 'fertility', build: fertilitySection },
  { key: 'symptoms', build: symptomsSection },
  { key: 'medications', build: medicationsSection },
  { key: 'measurements', build: measurementsSection },
  { key: 'sex', build: sexSection },
  { key: 'notes', build: notesSection },
];
