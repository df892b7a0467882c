export {
  NotBuiltYet as ConditionScreen,
  NotBuiltYet as InsightsScreen,
  NotBuiltYet as LearningPathScreen,
  NotBuiltYet as SymptomCheckerScreen,
  NotBuiltYet as TopicScreen,
} from '@/shell/NotBuiltYet';
export { ArticleScreen } from './article/ArticleScreen';
export { BookmarksScreen } from './lists/BookmarksScreen';
export { ReadingCollectionScreen } from './lists/ReadingCollectionScreen';
export { ReadingHistoryScreen } from './lists/ReadingHistoryScreen';
