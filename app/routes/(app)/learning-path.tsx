export { LearningPathScreen as default } from '@/library/screens';
