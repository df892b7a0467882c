import type { ReadingEntry } from 'domain/api/content';
import { router } from 'expo-router';

export const openReading = ({ id, title }: Pick<ReadingEntry, 'id' | 'title'>) =>
  router.push({ pathname: '/(app)/article', params: { id, title } });
