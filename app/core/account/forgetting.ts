import { restartOtherTabs } from '@/platform/otherTabs';
import { deleteItem, getItem, setItem } from '@/platform/secureStore';
import { apiSessionUserId } from '../backend/session';
import { report } from '../loading/report';

type Occasion =
  | 'signedOut'
  /** She has signed out, and her screens are gone. */
  | 'hasLeft'
  /** Also when her sign-in only ran out: what the phone keeps waits for her return. */
  | 'sessionEnded'
  | 'healthDataDeleted'
  | 'pregnancyEnded'
  /** What rests on her answers has to be read anew. */
  | 'answersSaved'
  /** A page failed, perhaps of what it was drawn from. */
  | 'pageFailed';

/** How one store forgets what is hers, by occasion. */
type Forgetting = Partial<Record<Occasion, () => unknown>>;

/** Holds whose things are kept on this phone. */
const OWNER_KEY = 'quorel.owner';
const stores: Forgetting[] = [{ signedOut: () => deleteItem(OWNER_KEY) }];

export const forgetAlso = (...more: Forgetting[]) => stores.push(...more);

/** All stores begin in one go and are waited for, whatever becomes of the others. */
export const forget = (occasion: Occasion) =>
  Promise.all(stores.map(async (store) => store[occasion]?.()).map((done) => done.catch(report)));

/** Whether somebody's sign-in has run out here. */
export const awaitsOwner = async () => (await getItem(OWNER_KEY).catch(() => null)) !== null;

/** A sign-in that runs out forgets nothing: she finds it all again, but nobody else does. */
export async function forgetFormerUser() {
  const former = await getItem(OWNER_KEY).catch(() => null);
  const user = await apiSessionUserId();
  const isAnother = former !== null && former !== user;
  if (isAnother) {
    await forget('signedOut');
    await forget('hasLeft');
  }
  if (user) await setItem(OWNER_KEY, user).catch(report);
  if (isAnother) restartOtherTabs();
}
