export { CommunityUnavailable as default } from '@/community/screens';
