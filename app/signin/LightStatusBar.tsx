import { useIsFocused } from 'expo-router';
import { useLaunchComplete } from '@/core/navigation/launch';
import { NavigationBar, StatusBar } from '@/platform/systemBars';

type Props = {
  /** The screen is as dark at the bottom. */
  throughout?: boolean;
};

/** For a screen that is dark at the top in both appearances, as long as it is the one in sight. */
export function LightStatusBar({ throughout = false }: Props) {
  const inView = useIsFocused();
  const uncovered = useLaunchComplete();
  if (!inView || !uncovered) return null;
  return (
    <>
      <StatusBar style="light" />
      {throughout && <NavigationBar style="light" />}
    </>
  );
}
