export { HelpArticleScreen } from './article/HelpArticleScreen';
export { HelpScreen } from './centre/HelpScreen';
export { HelpSectionScreen } from './centre/HelpSectionScreen';
export { FaqScreen } from './faq/FaqScreen';
export { SupportHomeScreen } from './support/SupportHomeScreen';
export { SupportNewScreen } from './support/SupportNewScreen';
export { SupportScreen } from './support/SupportScreen';
export { SupportTicketScreen } from './support/SupportTicketScreen';
