export { DoctorReportScreen } from './doctor/DoctorReportScreen';
export { AnalysisTab, GraphsScreen } from './StatusReport';
