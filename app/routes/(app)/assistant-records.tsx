export { AssistantRecordsScreenRoute as default } from '@/assistant/screens';
