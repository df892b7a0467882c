export {
  NotBuiltYet as AvatarRoute,
  NotBuiltYet as CommunityProfileRoute,
  NotBuiltYet as CommunityUnavailable,
  NotBuiltYet as EditProfileRoute,
} from '@/shell/NotBuiltYet';
