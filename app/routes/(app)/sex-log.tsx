export { SexLogScreen as default } from '@/logging/screens';
