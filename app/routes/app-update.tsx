export { UpdateRoute as default } from '@/shell/screens';
