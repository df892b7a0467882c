import type { AccountAnswers } from 'domain/api/accountAnswers';
import type { DailyEntry } from 'domain/api/daily';
import type { PregnancyDating } from 'domain/cycle/pregnancy';
import type { DateKey } from 'domain/dateKeys';
import type { Life } from 'domain/life/stage';
import type { Entries } from '../figures/days';
import type { ReportSpan } from '../reportStart';
import type { LabelledText, ReportBlock } from './doctorBlocks';
import type { SectionKey } from './doctorSections';

/** What she adds in her own words; kept nowhere. */
export type DoctorDetails = {
  age?: string;
  reason?: string;
  context?: string;
  bleeding?: string;
  symptoms?: string;
  medications?: string;
  /** The day whose note stands on the first page. */
  selectedNoteDate?: DateKey;
};

export type DoctorReportInput = ReportSpan & {
  life: Life;
  sections: ReadonlySet<SectionKey>;
  entries: Entries;
  pregnancyDating?: PregnancyDating | null;
  answers?: Pick<AccountAnswers, 'firstPregnancy' | 'postpartumStatus' | 'contraception'>;
  details: DoctorDetails;
};

export type DoctorReport = {
  title: string;
  /** Absent where it would tell of a pregnancy that she keeps to herself. */
  mode?: string;
  range: string;
  gregorianRange: string;
  created: string;
  disclaimer: string;
  /** Before all else, and whatever else there is. */
  first?: string;
  summary: LabelledText[];
  patient: LabelledText[];
  overview: string[];
  /** How much of the time she logged at all. */
  coverage: string;
  blocks: ReportBlock[];
};

/** What the sections are computed from: her records from the first to the last day. */
export type ReportRecords = Omit<DoctorReportInput, 'entries'> & {
  entries: DailyEntry[];
  entryMap: Entries;
  days: DateKey[];
  periodDays: DateKey[];
};
