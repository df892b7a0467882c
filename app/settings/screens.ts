export { ProfileTab, SettingsScreen as SettingsRoute } from './hub/SettingsScreen';
export { AppLockScreen } from './lock/AppLockScreen';
export { AppSettingsScreen } from './preview/AppSettingsScreen';
export { HideContentScreen } from './preview/HideContentScreen';
export { DataExportScreen } from './privacy/DataExportScreen';
export { DataRightsScreen } from './privacy/DataRightsScreen';
export { DeleteHealthDataScreen } from './privacy/DeleteHealthDataScreen';
export { PrivacyScreen } from './privacy/PrivacyScreen';
export { HealthProfileScreen } from './profile/HealthProfileScreen';
