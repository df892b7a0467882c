export { DataRightsScreen as default } from '@/settings/screens';
