export { TopicScreen as default } from '@/library/screens';
