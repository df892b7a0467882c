export {
  NotBuiltYet as PillReminderScreen,
  NotBuiltYet as RemindersScreen,
} from '@/shell/NotBuiltYet';
