export {
  NotBuiltYet as CompanionOnboarding,
  NotBuiltYet as CompanionSettings,
  NotBuiltYet as PartnerHomeRoute,
  NotBuiltYet as PartnerLibrary,
  NotBuiltYet as PartnerLinkScreenRoute,
  NotBuiltYet as PartnerScreenRoute,
} from '@/shell/NotBuiltYet';
