export { SymptomsScreen as default } from '@/logging/screens';
