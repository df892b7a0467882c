import { router } from 'expo-router';
import type { ReactNode } from 'react';
import { JournalHeader } from '@/core/journal/JournalHeader';

type Props = { title: string; actions?: ReactNode };

export const ReadingHeader = (props: Props) => <JournalHeader {...props} onClose={leaveReading} />;

/** A page that was opened by a link or a notification has nothing behind it. */
function leaveReading() {
  if (router.canGoBack()) router.back();
  else router.replace('/(app)/(tabs)/insights');
}
