export { AddPhoneScreen as default } from '@/signin/screens';
