export { ConditionScreen as default } from '@/library/screens';
