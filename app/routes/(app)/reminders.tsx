export { RemindersScreen as default } from '@/reminders/screens';
