export {
  NotBuiltYet as ArticleScreen,
  NotBuiltYet as BookmarksScreen,
  NotBuiltYet as ConditionScreen,
  NotBuiltYet as InsightsScreen,
  NotBuiltYet as LearningPathScreen,
  NotBuiltYet as ReadingCollectionScreen,
  NotBuiltYet as ReadingHistoryScreen,
  NotBuiltYet as SymptomCheckerScreen,
  NotBuiltYet as TopicScreen,
} from '@/shell/NotBuiltYet';
