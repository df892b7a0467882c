import { pregnancyWeekLimits } from 'domain/content';
import { gestationalAge, pregnancyAnchor } from 'domain/cycle/pregnancy';
import { useState } from 'react';
import { useAccountStore } from '@/core/accountStore';
import { useAppStore } from '@/core/appStore';
import { useToday } from '@/core/useToday';

const isWeek = (week: number | undefined): week is number =>
  week !== undefined && week <= pregnancyWeekLimits.max;

/** The week that an address asks for. */
export function requestedWeek(text: string | undefined): number | undefined {
  const week = text && /^\d{1,2}$/.test(text) ? Number(text) : undefined;
  return isWeek(week) ? week : undefined;
}

function useCurrentWeek(): number | undefined {
  const isPregnant = useAppStore(({ experience }) => experience === 'pregnancy');
  const context = useAccountStore(({ account }) => account?.context);
  const today = useToday();
  if (!isPregnant || context?.mode !== 'pregnancy') return undefined;
  const week = gestationalAge(pregnancyAnchor(context), today)?.weeks;
  return isWeek(week) ? week : undefined;
}

/** The week of pregnancy she reads about: her own until an address or she herself asks for another. */
export function useWeekChoice(requested: number | undefined) {
  const current = useCurrentWeek();
  const usual = requested ?? current;
  const [choice, setChoice] = useState({ usual, week: usual });
  if (choice.usual !== usual) setChoice({ usual, week: usual });
  return { current, selected: choice.week, choose: (week: number) => setChoice({ usual, week }) };
}
export type WeekChoice = ReturnType<typeof useWeekChoice>;
