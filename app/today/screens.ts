export { StoryScreen } from './stories/StoryScreen';
