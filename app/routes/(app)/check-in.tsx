export { CheckInScreen as default } from '@/logging/screens';
