import { featureScreen } from '@/shell/featureScreen';
import { NotBuiltYet } from '@/shell/NotBuiltYet';

const assistantScreen = () => featureScreen('assistant', NotBuiltYet, '/(app)/(tabs)/today');

export const MessagesScreenRoute = assistantScreen();
export const ConversationScreenRoute = assistantScreen();
export const NewChatScreenRoute = assistantScreen();
export const AssistantHistoryScreenRoute = assistantScreen();
export const AssistantRecordsScreenRoute = assistantScreen();
export const AssistantSettingsScreenRoute = assistantScreen();
