export { PillReminderScreen } from './PillReminderScreen';
export { RemindersScreen } from './RemindersScreen';
