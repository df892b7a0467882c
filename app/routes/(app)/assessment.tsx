export { AssessmentScreen as default } from '@/logging/screens';
