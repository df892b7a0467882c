export { StoryScreen as default } from '@/today/screens';
