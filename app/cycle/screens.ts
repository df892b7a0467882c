export {
  NotBuiltYet as CalendarFiltersScreen,
  NotBuiltYet as CalendarScreen,
  NotBuiltYet as CycleBasisScreen,
  NotBuiltYet as CycleDetailScreen,
  NotBuiltYet as CycleHistoryScreen,
  NotBuiltYet as CyclePredictionMethodScreen,
  NotBuiltYet as CycleSettingsScreen,
  NotBuiltYet as LogPeriodScreen,
  NotBuiltYet as PmsScreen,
} from '@/shell/NotBuiltYet';
