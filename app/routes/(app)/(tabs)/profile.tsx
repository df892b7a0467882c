export { ProfileTab as default } from '@/settings/screens';
