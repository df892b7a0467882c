export {
  NotBuiltYet as AnalysisTab,
  NotBuiltYet as DoctorReportScreen,
  NotBuiltYet as GraphsScreen,
} from '@/shell/NotBuiltYet';
