import { confirmLeaving } from '@/core/navigation/confirmLeaving';
import { holdsUnsavedWork } from '@/platform/unsavedWork';
import { tabs } from './TabsLayout';

type Link = { path: string; initial: boolean };

/**
 * Where a link from outside the app leads. A tab takes away all that lies over it: a form among it is
 * asked about first, as on every way within the app.
 */
export async function followLink({ path, initial }: Link): Promise<string> {
  const screen = path
    .replace(/^\w+:|[?#].*/g, '')
    .split('/')
    .findLast(Boolean);
  const isTab = !screen || tabs.some(({ name }) => name === screen);
  const stays = !initial && isTab && holdsUnsavedWork() && !(await confirmLeaving());
  return stays ? '' : path;
}
