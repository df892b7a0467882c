export { CycleBasisScreen as default } from '@/cycle/screens';
