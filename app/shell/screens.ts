export { AppLayout } from './AppLayout';
export { Index } from './Index';
export { LegalDocumentScreen } from './legal/LegalDocumentScreen';
export { RootLayout } from './RootLayout';
export { AppUpdateScreen as UpdateRoute } from './releases/AppUpdateScreen';
export { TabsLayout } from './tabs/TabsLayout';
