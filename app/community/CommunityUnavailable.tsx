/*
 * Shows a fixed page saying that the community section is not ready yet; it takes no props, loads
 * nothing and keeps no state.
 */
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { JournalIntro } from '@/core/widgets/journal/JournalIntro';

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
