import { type ComponentType, use } from 'react';

type Subjects = typeof import('./laterScreens');
type Place<Subject extends keyof Subjects> = { subject: Subject; name: keyof Subjects[Subject] };

const RETRY_MS = 1000;

let screens: Subjects | undefined;
let loading: Promise<Subjects> | undefined;

/**
 * All screens but the first. In a browser they are a file of their own, so that Today starts
 * without waiting for them; on a phone they are there at once.
 */
export function loadLaterScreens(): Promise<Subjects> {
  loading ??= import('./laterScreens').then(
    (loaded) => {
      screens = loaded;
      return loaded;
    },
    async () => {
      // The network is away: whoever waits for a screen gets it once it is back.
      await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
      loading = undefined;
      return loadLaterScreens();
    },
  );
  return loading;
}

/** A screen by its subject and its name in the subject's `screens.ts`. */
export const later =
  <Subject extends keyof Subjects>(subject: Subject, name: keyof Subjects[Subject]) =>
  () => <LaterScreen subject={subject} name={name} />;

function LaterScreen<Subject extends keyof Subjects>({ subject, name }: Place<Subject>) {
  const Screen = (screens ?? use(loadLaterScreens()))[subject][name] as ComponentType;
  return <Screen />;
}
