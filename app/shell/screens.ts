export { LegalDocumentScreen } from './legal/LegalDocumentScreen';
export { AppUpdateScreen as UpdateRoute } from './releases/AppUpdateScreen';
