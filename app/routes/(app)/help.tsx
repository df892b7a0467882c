export { HelpScreen as default } from '@/help/screens';
