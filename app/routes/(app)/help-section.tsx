export { HelpSectionScreen as default } from '@/help/screens';
