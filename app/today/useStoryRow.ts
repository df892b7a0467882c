import type { Story } from 'domain/api/content';
import type { DateKey } from 'domain/dateKeys';
import { topicsForInterests } from 'domain/interestTopics';
import { beginsCycle } from 'domain/life/meanings';
import { bleedingOn } from 'domain/life/recordedBleeding';
import { topicsForSymptoms } from 'domain/symptomTopics';
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect } from 'react';
import { useAppStore } from '@/core/account/appStore';
import type { useCycle } from '@/cycle/data/useCycle';
import { useLife } from '@/cycle/data/useLife';
import { storyPhase } from '@/cycle/rules/storyPhase';
import type { DailyEntries } from '@/diary/useDailyEntries';
import { fittingLife, type HerReading } from '@/library/picks/lifeReading';
import { recurringSymptoms, storyDay } from './stories/storyDay';
import { useStoryHistory } from './stories/storyHistory';
import {
  insightRowKey,
  rankedInsights,
  savedInsightRow,
  storiesForDay,
} from './stories/storyRanking';
import { affinityScores } from './stories/topicAffinity';
import type { DayLog } from './useDayLog';

const ROW_LENGTH = 5;
const AFTER_PERIOD = 'after-the-period';

type Input = {
  stories: Story[] | undefined;
  cycle: ReturnType<typeof useCycle>;
  selected: DateKey;
  diary: DailyEntries;
  log: DayLog | undefined;
  interests: string[];
  life: HerReading;
};

/** The stories of the selected day; a day keeps the row that it showed first. */
export function useStoryRow(input: Input) {
  const { cycle, selected, diary, log, interests, life } = input;
  const { today } = cycle;
  const mode = useAppStore(({ experience }) => experience);
  const pregnancyWeek = useLife({ data: cycle.data, today: selected })?.maternity?.week;
  const { seen, affinity, rows, loaded, load, saveRow } = useStoryHistory();
  useFocusEffect(
    useCallback(() => {
      load();
    }, [load]),
  );

  const followsCycle = mode === 'cycle' || mode === 'ttc';
  const snapshot = followsCycle ? cycle.data : undefined;
  const { periodDays = [], episodes = [] } = snapshot ?? {};
  const starts = episodes
    .map(({ start }) => start)
    .filter((start) => snapshot && beginsCycle(start, snapshot.life));
  // Bleeding that has to be seen to is no phase of her cycle.
  const isPeriod = snapshot !== undefined && bleedingOn(selected, snapshot).advice === null;
  const phase = followsCycle
    ? storyPhase(snapshot?.prediction, selected, isPeriod ? periodDays : [])
    : undefined;
  const stories = fittingLife(input.stories ?? [], life).filter(
    // However long it lasts, it isn't over while she bleeds.
    ({ id }) => id !== AFTER_PERIOD || !periodDays.includes(selected),
  );
  const day = storyDay({
    date: selected,
    today,
    starts,
    prediction: snapshot?.prediction,
    pregnancyWeek,
  });
  const patterns =
    day.when === 'past'
      ? []
      : recurringSymptoms([...diary.entries.values()], starts, day.cycleDay, day.cycleStart);
  const loggedTopics = topicsForSymptoms(log?.symptoms ?? [], mode);

  const key = insightRowKey({ date: selected, mode, when: day.when, phase, loggedTopics });
  const saved = savedInsightRow(rows[key], storiesForDay(stories, mode, phase, day));
  const row =
    saved ??
    rankedInsights(
      stories,
      {
        mode,
        phase,
        date: selected,
        seen,
        day,
        loggedTopics,
        interestTopics: life.insteadOfInterests ?? topicsForInterests(interests),
        patternTopics: topicsForSymptoms(patterns, mode),
        affinity: affinityScores(affinity, today),
      },
      ROW_LENGTH,
    );

  /** All that the row is chosen by is there, or can't be had. */
  const ready = loaded && !diary.loading && !(followsCycle && cycle.loading);
  const settled = ready && log && (!followsCycle || snapshot !== undefined);
  const ids = row.map(({ id }) => id).join();
  const unsaved = settled && ids !== '' && !saved;
  useEffect(() => {
    if (unsaved) saveRow(key, ids.split(','));
  }, [unsaved, key, ids, saveRow]);

  return { ready, row, day, seen };
}
