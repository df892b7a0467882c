export { AvatarRoute as default } from '@/community/screens';
