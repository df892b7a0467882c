import { useAccountStore } from '@/core/account/accountStore';
import type { createDailyDrafts } from './dailyDrafts';

type Drafts = ReturnType<typeof createDailyDrafts>;

const user = () => useAccountStore.getState().account?.profile.userId;

let waiting: { owner: string | undefined; drafts: Drafts } | undefined;

/** What she could not save since her sign-in had run out is there again once she is back. */
export const waitingDays = {
  keep(drafts: Drafts) {
    waiting = { owner: user(), drafts };
  },
  known(): Drafts | undefined {
    const isHers = waiting?.owner === user() && waiting?.drafts.getState().changed.length;
    return isHers ? waiting?.drafts : undefined;
  },
  forget() {
    waiting = undefined;
  },
};
