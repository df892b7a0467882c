export { AssistantHistoryScreenRoute as default } from '@/assistant/screens';
