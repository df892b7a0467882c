export { DeleteHealthDataScreen as default } from '@/settings/screens';
