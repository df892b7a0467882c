import type { ReactNode } from 'react';
import { JournalHeader } from '@/core/journal/JournalHeader';
import { leaveScreen } from '@/core/leaveScreen';

type Props = { title: string; actions?: ReactNode };

export const ReadingHeader = (props: Props) => <JournalHeader {...props} onClose={leaveReading} />;

const leaveReading = () => leaveScreen('/(app)/(tabs)/insights');
