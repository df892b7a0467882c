/*
 * Puts the journal header on reading screens, with a close button that calls `leaveScreen` with
 * the insights tab's route.
 */
import type { ReactNode } from 'react';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';

type Props = { title: string; actions?: ReactNode };

export const ReadingHeader = (props: Props) => <JournalHeader {...props} onClose={leaveReading} />;

const leaveReading = () => leaveScreen('/(app)/(tabs)/insights');
