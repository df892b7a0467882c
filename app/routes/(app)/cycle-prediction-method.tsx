export { CyclePredictionMethodScreen as default } from '@/cycle/screens';
