export { AppSettingsScreen as default } from '@/settings/screens';
