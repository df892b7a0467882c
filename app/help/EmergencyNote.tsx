/*
 * Shows a fixed notice with the emergency number 115 as plain text.
 */
import { JournalNotice } from '@/core/widgets/journal/JournalNotice';

export const EmergencyNote = () => (
  <JournalNotice centred>
    کلوا جای مشاورهٔ پزشکی را نمی‌گیرد. در وضعیت اورژانسی با پزشک یا اورژانس تماس بگیر.
    {'\n'}شمارهٔ اورژانس: 115
  </JournalNotice>
);
