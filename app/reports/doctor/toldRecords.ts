import type { CycleHistoryItem } from 'domain/api/cycle';
import { spotting } from 'domain/labels';
import { meaningOf } from 'domain/life/meanings';
import { isTested, type Life } from 'domain/life/stage';
import type { Entries } from '../figures/days';
import type { DoctorReportInput } from './doctorReport';
import type { SectionKey } from './doctorSections';

type Told = Pick<DoctorReportInput, 'sections'>;

export const isOn = ({ sections }: Told, ...keys: SectionKey[]): boolean =>
  keys.some((key) => sections.has(key));

/** Whether the page may speak of a pregnancy at all. */
export const tellsPregnancy = (told: Told): boolean => isOn(told, 'background', 'pregnancy');

/**
 * Her records without what she switched off, which another section or the first line would tell all the
 * same.
 */
export function toldRecords(input: DoctorReportInput): DoctorReportInput {
  const { life, snapshot, lmp, entries } = input;
  const isBackgroundHidden = snapshot && !isOn(input, 'background');
  return {
    ...input,
    life: toldLife(life, input),
    lmp: isOn(input, 'pregnancy') ? lmp : undefined,
    snapshot: isBackgroundHidden
      ? { ...snapshot, history: snapshot.history.map(withoutReason) }
      : snapshot,
    entries: isOn(input, 'bleeding') ? entries : withoutSpotting(entries),
  };
}

function toldLife(life: Life, told: Told): Life {
  const { stage, since, bledOn } = life;
  const isOfPeriods = !meaningOf(stage).hasCycles && !isTested(stage);
  const isTold = isOfPeriods ? isOn(told, 'cycles', 'periods', 'bleeding') : tellsPregnancy(told);
  const tellsBleeding = isOn(told, 'bleeding');
  const isOnlyTest = stage === 'bleedingAfterTest' && !tellsBleeding;
  return {
    ...(tellsPregnancy(told) && life),
    stage: !isTold ? 'ownCycle' : isOnlyTest ? 'positiveTest' : stage,
    since,
    bledOn: tellsBleeding ? bledOn : undefined,
  };
}

/** A method or a birth keeps a cycle out of the averages as her own choice does. */
const withoutReason = (cycle: CycleHistoryItem): CycleHistoryItem =>
  cycle.current || !cycle.leftOut || cycle.leftOut === 'unusual_interval'
    ? cycle
    : { ...cycle, leftOut: 'user_marked_exception' };

const withoutSpotting = (entries: Entries): Entries =>
  new Map(
    [...entries].map(([day, entry]) => [
      day,
      { ...entry, symptoms: entry.symptoms.filter((label) => label !== spotting) },
    ]),
  );
