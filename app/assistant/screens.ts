export {
  NotBuiltYet as AssistantHistoryScreenRoute,
  NotBuiltYet as AssistantRecordsScreenRoute,
  NotBuiltYet as AssistantSettingsScreenRoute,
  NotBuiltYet as ConversationScreenRoute,
  NotBuiltYet as MessagesScreenRoute,
  NotBuiltYet as NewChatScreenRoute,
} from '@/shell/NotBuiltYet';
