export { DataExportScreen as default } from '@/settings/screens';
