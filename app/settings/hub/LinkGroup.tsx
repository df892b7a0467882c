import { router } from 'expo-router';
import { GroupLabel } from '../kit/GroupLabel';
import { LinkRow } from '../kit/LinkRow';
import { SettingsCard } from '../kit/SettingsCard';
import type { SettingsLink } from './settingsLinks';

export function LinkGroup({ title, links }: { title: string; links: SettingsLink[] }) {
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
