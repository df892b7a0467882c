export { ReadingCollectionScreen as default } from '@/library/screens';
