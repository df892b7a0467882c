export {
  NotBuiltYet as FaqScreen,
  NotBuiltYet as HelpArticleScreen,
  NotBuiltYet as HelpScreen,
  NotBuiltYet as HelpSectionScreen,
  NotBuiltYet as SupportHomeScreen,
  NotBuiltYet as SupportNewScreen,
  NotBuiltYet as SupportScreen,
  NotBuiltYet as SupportTicketScreen,
} from '@/shell/NotBuiltYet';
