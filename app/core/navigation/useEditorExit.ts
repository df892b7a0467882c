import { useHardwareBack } from '@/platform/hardwareBack';
import { useUnsavedWork } from '@/platform/unsavedWork';
import { confirmLeaving } from './confirmLeaving';

/** The way out of a form: asks before what she wrote or chose is dropped. */
export function useEditorExit(changed: boolean, leave: () => void) {
  useUnsavedWork(changed);
  const exit = async () => {
    if (!changed || (await confirmLeaving())) leave();
  };
  useHardwareBack(exit);
  return exit;
}
