import { pregnancyWeekLimits } from 'domain/content';
import { useState } from 'react';
import { useCurrentWeek } from '../useCurrentWeek';

/** The week that an address asks for. */
export function requestedWeek(text: string | undefined): number | undefined {
  const week = text && /^\d{1,2}$/.test(text) ? Number(text) : undefined;
  return week !== undefined && week <= pregnancyWeekLimits.max ? week : undefined;
}

/**
 * The week of pregnancy she reads about: her own until an address or she herself asks for another.
 * `request` tells one address from the next that asks for the same week.
 */
export function useWeekChoice(requested: number | undefined, request: string | undefined) {
  const current = useCurrentWeek();
  const usual = requested ?? current;
  const [choice, setChoice] = useState({ usual, request, week: usual });
  if (choice.usual !== usual || choice.request !== request)
    setChoice({ usual, request, week: usual });
  return {
    current,
    selected: choice.week,
    choose: (week: number) => setChoice({ usual, request, week }),
  };
}
export type WeekChoice = ReturnType<typeof useWeekChoice>;
