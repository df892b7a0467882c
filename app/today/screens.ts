export {
  NotBuiltYet as StoryScreen,
  NotBuiltYet as TodayScreen,
} from '@/shell/NotBuiltYet';
