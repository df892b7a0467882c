export { SettingsRoute as default } from '@/settings/screens';
