export { BookmarksScreen as default } from '@/library/screens';
