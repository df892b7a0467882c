/*
 * Puts the Today tab together from one component per mode and an optional invitation, and hands
 * both to TodayScreen.
 */
import { Suspense } from 'react';
import { features } from '@/core/features';
import { CycleToday } from '@/today/CycleToday';
import { TodayScreen } from '@/today/TodayScreen';
import { later } from '../later';

/** The cycle's comes with the first screen. */
const modes = {
  cycle: CycleToday,
  ttc: later(({ modes }) => modes.TtcToday),
  pregnancy: later(({ modes }) => modes.PregnancyToday),
  perimenopause: later(({ modes }) => modes.PerimenopauseToday),
};
const Invitation = later(({ assistant }) => assistant.AssistantTodayInvitation);

/**
 * The flag is read once, when the module loads. With the assistant off this is `false`, which
 * React draws as nothing.
 */
const invitation = features.assistant && (
  <Suspense fallback={null}>
    <Invitation />
  </Suspense>
);

export const TodayTab = () => <TodayScreen modes={modes} invitation={invitation} />;
