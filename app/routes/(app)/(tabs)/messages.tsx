export { MessagesScreenRoute as default } from '@/assistant/screens';
