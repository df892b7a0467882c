import { leaveScreen } from '@/core/navigation/leaveScreen';

/** Back from one of the assistant's screens; one that was opened directly leads to its home. */
export const leaveAssistant = () => leaveScreen('/(app)/(tabs)/messages');
