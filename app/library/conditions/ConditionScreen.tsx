import { useLocalSearchParams } from 'expo-router';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/core/design/tokens';
import { useReadingResource } from '@/core/loading/useReadingResource';
import { JournalIntro } from '@/core/widgets/journal/JournalIntro';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { ReadingState } from '@/core/widgets/ReadingState';
import { ReadingRow } from '../ReadingRow';
import { readingRepository } from '../readingRepository';

/** What the library says about a condition. */
export function ConditionScreen() {
  const { title = 'علائم' } = useLocalSearchParams<{ title?: string }>();
  const loader = useCallback(() => readingRepository.search(title), [title]);
  const { data, loading, error, retry } = useReadingResource(loader);
  return (
    <JournalPage title={title}>
      <JournalIntro
        title="مقاله‌های مرتبط"
        subtitle="این مطالب آموزشی‌اند و تشخیص پزشکی ارائه نمی‌کنند."
      />
      <View style={styles.rows}>
        {data?.entries.map((entry) => (
          <ReadingRow key={entry.id} item={entry} />
        ))}
      </View>
      {!data?.entries.length && (
        <ReadingState
          loading={loading}
          error={error}
          onRetry={retry}
          detail="از بینش‌ها، موضوع‌های دیگر را مرور کن."
        />
      )}
    </JournalPage>
  );
}

const styles = StyleSheet.create({
  rows: { marginTop: spacing.lg, paddingHorizontal: spacing.xl },
});
