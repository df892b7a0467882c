import type { CycleSnapshot } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import type { Entries } from './figures/days';
import type { ReportRange } from './ranges';

/** What the chapters about cycles are computed from. */
export type CycleInputs = {
  snapshot?: CycleSnapshot;
  entries: Entries;
  today: DateKey;
  range: ReportRange;
  /** All that the report covers, oldest first; some may belong to no cycle. */
  days: DateKey[];
};
