export { AssistantSettingsScreenRoute as default } from '@/assistant/screens';
