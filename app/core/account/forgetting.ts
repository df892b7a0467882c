import { deleteItem, getItem, setItem } from '@/platform/secureStore';
import { apiSessionUserId } from '../session';

type Step = () => unknown;

/** Every step is started in one go and waited for, whatever becomes of the others. */
function createOccasion() {
  const steps = new Set<Step>();
  return {
    add: (step: Step) => {
      steps.add(step);
    },
    run: () => Promise.allSettled([...steps].map(async (step) => step())),
  };
}

const signOut = createOccasion();
const healthDataDeletion = createOccasion();
const savedAnswers = createOccasion();

/** Adds what has to be forgotten when she signs out: all that is hers on this phone. */
export const onSignOut = signOut.add;
export const forgetUser = signOut.run;

/** Holds whose things are kept on this phone. */
const OWNER_KEY = 'quorel.owner';
onSignOut(() => deleteItem(OWNER_KEY));

/** Whether somebody's sign-in has run out here. */
export const awaitsOwner = async () => (await getItem(OWNER_KEY).catch(() => null)) !== null;

/** A sign-in that runs out forgets nothing: she finds it all again, but nobody else does. */
export async function forgetFormerUser() {
  const former = await getItem(OWNER_KEY).catch(() => null);
  const user = await apiSessionUserId();
  if (former && former !== user) await forgetUser();
  if (user) await setItem(OWNER_KEY, user).catch(() => {});
}

/** Adds what has to be forgotten when the back end has deleted her health data. */
export const onHealthDataDeleted = healthDataDeletion.add;
export const forgetHealthData = healthDataDeletion.run;

/** Adds what rests on her answers and has to be read anew once they are saved. */
export const onAnswersSaved = savedAnswers.add;
export const announceSavedAnswers = savedAnswers.run;
