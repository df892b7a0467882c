export { CycleSettingsScreen as default } from '@/cycle/screens';
