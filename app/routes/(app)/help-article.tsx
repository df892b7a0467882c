import { later } from '@/shell/later';

export default later(({ help }) => help.HelpArticleScreen);
