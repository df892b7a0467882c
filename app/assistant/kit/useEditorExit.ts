import { confirmLeaving } from '@/core/confirmLeaving';
import { useHardwareBack } from '@/platform/hardwareBack';
import { useUnsavedWork } from '@/platform/unsavedWork';

/** The way out of a note that lies over its screen: asks before words of hers are dropped. */
export function useEditorExit(changed: boolean, leave: () => void) {
  useUnsavedWork(changed);
  const exit = async () => {
    if (!changed || (await confirmLeaving())) leave();
  };
  useHardwareBack(() => {
    exit();
    return true;
  });
  return exit;
}
