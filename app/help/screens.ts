export {
  NotBuiltYet as FaqScreen,
  NotBuiltYet as HelpScreen,
  NotBuiltYet as HelpSectionScreen,
  NotBuiltYet as SupportHomeScreen,
  NotBuiltYet as SupportNewScreen,
  NotBuiltYet as SupportScreen,
  NotBuiltYet as SupportTicketScreen,
} from '@/shell/NotBuiltYet';
export { HelpArticleScreen } from './article/HelpArticleScreen';
