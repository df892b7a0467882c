export { SupportTicketScreen as default } from '@/help/screens';
