export { SymptomCheckerScreen as default } from '@/library/screens';
