export { EditProfileRoute as default } from '@/community/screens';
