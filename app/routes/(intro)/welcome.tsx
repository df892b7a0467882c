export { IntroScreen as default } from '@/signin/screens';
