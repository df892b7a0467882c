export { NewChatScreenRoute as default } from '@/assistant/screens';
