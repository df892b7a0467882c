export {
  NotBuiltYet as AppLockScreen,
  NotBuiltYet as AppSettingsScreen,
  NotBuiltYet as DataExportScreen,
  NotBuiltYet as DataRightsScreen,
  NotBuiltYet as DeleteHealthDataScreen,
  NotBuiltYet as HealthProfileScreen,
  NotBuiltYet as HideContentScreen,
  NotBuiltYet as PrivacyScreen,
} from '@/shell/NotBuiltYet';
export { ProfileTab, SettingsScreen as SettingsRoute } from './hub/SettingsScreen';
