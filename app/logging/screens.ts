export {
  NotBuiltYet as AssessmentScreen,
  NotBuiltYet as CheckInScreen,
  NotBuiltYet as MetricDetailScreen,
  NotBuiltYet as SexLogScreen,
  NotBuiltYet as SymptomsScreen,
} from '@/shell/NotBuiltYet';
