import { type ComponentType, use } from 'react';
import { codeUpdates } from '@/platform/codeUpdates';

type Subjects = typeof import('./laterScreens');
type Place<Subject extends keyof Subjects> = {
  subject: Subject;
  name: keyof Subjects[Subject];
  props: object;
};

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
      await codeUpdates.reloadWhenReplaced().catch(() => {});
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
  <Subject extends keyof Subjects, Name extends keyof Subjects[Subject]>(
    subject: Subject,
    name: Name,
  ) =>
  (props: PropsOf<Subjects[Subject][Name]>) => (
    <LaterScreen subject={subject} name={name} props={props} />
  );

type PropsOf<Screen> = Screen extends ComponentType<infer Props extends object> ? Props : object;

function LaterScreen<Subject extends keyof Subjects>({ subject, name, props }: Place<Subject>) {
  const Screen = (screens ?? use(loadLaterScreens()))[subject][name] as ComponentType<object>;
  return <Screen {...props} />;
}
