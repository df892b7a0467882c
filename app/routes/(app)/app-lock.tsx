export { AppLockScreen as default } from '@/settings/screens';
