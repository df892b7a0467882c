import { later } from '@/shell/later';

export default later(({ reminders }) => reminders.PillReminderScreen);
