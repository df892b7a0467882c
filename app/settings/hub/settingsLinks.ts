/*
 * Holds the links of the settings hub as plain data in two groups, with some entries present only
 * when their feature is on. A feature that is off spreads an empty array, so its row leaves no
 * gap.
 */
import { features } from '@/core/features';
import type { PageLink } from '@/core/widgets/rows/LinkGroup';

/**
 * Built once, when the module loads: a later change of features.partner would not show, whereas
 * personalLinks reads its flag at each call.
 */
export const healthLinks: PageLink[] = [
  { title: 'پروفایل سلامت', href: '/(app)/health-profile', icon: 'goalTtc' },
  ...(features.partner
    ? [{ title: 'همراه', href: '/(app)/partner', icon: 'partner' } as const]
    : []),
  { title: 'چرخه و تخمک‌گذاری', href: '/(app)/cycle-settings', icon: 'goalCycle' },
  { title: 'یادآورها', href: '/(app)/reminders', icon: 'bell' },
];

/** `support` says what is new there. */
export const personalLinks = (support?: string): PageLink[] => [
  { title: 'حساب کاربری', href: '/(app)/account', icon: 'account' },
  ...(features.communityProfile
    ? [
        {
          title: 'پروفایل گفت‌وگوی امن',
          href: '/(app)/community-profile',
          icon: 'account',
        } as const,
      ]
    : []),
  { title: 'مخفی‌کردن محتوا', href: '/(app)/hide-content', icon: 'hidden' },
  { title: 'تنظیمات حریم خصوصی', href: '/(app)/privacy', icon: 'shield' },
  { title: 'راهنما', href: '/(app)/help', icon: 'help' },
  { title: 'پشتیبانی', subtitle: support, href: '/(app)/support-home', icon: 'support' },
];
