export { HelpArticleScreen as default } from '@/help/screens';
