export { StoryScreen } from './stories/StoryScreen';
export { TodayScreen } from './TodayScreen';
