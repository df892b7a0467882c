export { PillReminderScreen as default } from '@/reminders/screens';
