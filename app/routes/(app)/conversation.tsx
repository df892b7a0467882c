export { ConversationScreenRoute as default } from '@/assistant/screens';
