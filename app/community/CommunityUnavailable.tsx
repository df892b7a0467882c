import { JournalFrame } from '@/core/journal/JournalFrame';
import { JournalHeader } from '@/core/journal/JournalHeader';
import { JournalIntro } from '@/core/journal/JournalIntro';

export function CommunityUnavailable() {
  return (
    <JournalFrame>
      <JournalHeader title="گفت‌وگوی امن" />
      <JournalIntro
        title="گفت‌وگوی امن هنوز آماده نیست"
        subtitle="پس از فعال شدن این بخش، گروه‌ها و نوشته‌های کاربران را اینجا می‌بینی."
      />
    </JournalFrame>
  );
}
