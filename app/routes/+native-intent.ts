export { followLink as redirectSystemPath } from '@/shell/tabs/followLink';
