export {
  NotBuiltYet as AppLockScreen,
  NotBuiltYet as AppSettingsScreen,
  NotBuiltYet as DataExportScreen,
  NotBuiltYet as DataRightsScreen,
  NotBuiltYet as DeleteHealthDataScreen,
  NotBuiltYet as HealthProfileScreen,
  NotBuiltYet as HideContentScreen,
  NotBuiltYet as PrivacyScreen,
  NotBuiltYet as ProfileTab,
  NotBuiltYet as SettingsRoute,
} from '@/shell/NotBuiltYet';
