import { type ComponentType, use } from 'react';
import { codeUpdates } from '@/platform/codeUpdates';

type Subjects = typeof import('./laterScreens');
type Choice<Props> = (subjects: Subjects) => ComponentType<Props>;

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

/** A screen out of its subject's `screens.ts`. */
export const later =
  <Props extends object>(pick: Choice<Props>) =>
  (props: Props) => <LaterScreen pick={pick} props={props} />;

function LaterScreen<Props extends object>({ pick, props }: { pick: Choice<Props>; props: Props }) {
  const Screen = pick(screens ?? use(loadLaterScreens()));
  return <Screen {...props} />;
}
