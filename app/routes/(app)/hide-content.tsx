export { HideContentScreen as default } from '@/settings/screens';
