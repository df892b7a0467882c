export { DoctorReportScreen as default } from '@/reports/screens';
