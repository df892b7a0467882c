import '@/core/widgets/laterIcons';
import '@/platform/spaceBar';

export * as assistant from '@/assistant/screens';
export * as community from '@/community/screens';
export * as cycle from '@/cycle/screens';
export * as help from '@/help/screens';
export * as legal from '@/legal/screens';
export * as library from '@/library/screens';
export * as logging from '@/logging/screens';
export * as modes from '@/modes/screens';
export * as onboarding from '@/onboarding/screens';
export * as partner from '@/partner/screens';
export * as releases from '@/releases/screens';
export * as reminders from '@/reminders/screens';
export * as reports from '@/reports/screens';
export * as settings from '@/settings/screens';
export * as signin from '@/signin/screens';
export * as today from '@/today/screens';
