export { ArticleScreen as default } from '@/library/screens';
