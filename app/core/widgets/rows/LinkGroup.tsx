/*
 * Turns a list of links into captioned rows that push their page onto the router's stack.
 */
import { type Href, router } from 'expo-router';
import type { IconName } from '@/core/widgets/icons';
import { GroupLabel } from './GroupLabel';
import { LinkRow } from './LinkRow';
import { SettingsCard } from './SettingsCard';

/**
 * The title is also the row's key, so it must differ within one group.
 */
export type PageLink = { title: string; subtitle?: string; icon?: IconName; href: Href };

/** A captioned card of rows that each open a page. */
export function LinkGroup({ title, links }: { title: string; links: PageLink[] }) {
  // With three links, indexes 0 and 1 get a dividing line and 2 does not.
  return (
    <>
      <GroupLabel title={title} />
      <SettingsCard>
        {links.map(({ href, ...row }, index) => (
          <LinkRow
            key={row.title}
            {...row}
            divided={index < links.length - 1}
            onPress={() => router.push(href)}
          />
        ))}
      </SettingsCard>
    </>
  );
}
