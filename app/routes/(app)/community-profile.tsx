export { CommunityProfileRoute as default } from '@/community/screens';
