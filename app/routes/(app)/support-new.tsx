export { SupportNewScreen as default } from '@/help/screens';
