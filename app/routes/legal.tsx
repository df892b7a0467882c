export { LegalDocumentScreen as default } from '@/shell/screens';
