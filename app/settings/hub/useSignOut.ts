import { useAppStore } from '@/core/appStore';
import { startFresh } from '@/core/startFresh';
import { useAction } from '@/core/useAction';
import { showDialog } from '@/platform/dialogs';

export function useSignOut() {
  const { busy, run } = useAction();
  const signOut = () =>
    run(async () => {
      try {
        await useAppStore.getState().logout();
        startFresh('/(auth)/login');
      } catch {
        showDialog({ title: 'خروج انجام نشد', message: 'دوباره تلاش کن.' });
      }
    });
  return { busy, signOut };
}
