import type { ExperienceMode } from 'domain/experience';
import { View } from 'react-native';
import { Card } from '@/core/widgets/Card';
import { SwitchRow } from '@/core/widgets/rows/SwitchRow';
import { doctorSections } from './doctorSections';
import type { Composer } from './useComposer';

export function SectionsCard({ mode, composer }: { mode: ExperienceMode; composer: Composer }) {
  const rows = doctorSections[mode];
  return (
    <Card>
      <View>
        {rows.map(({ key, title, detail }, index) => (
          <SwitchRow
            key={key}
            title={title}
            subtitle={detail}
            divided={index < rows.length - 1}
            value={composer.sections.has(key)}
            onChange={(on) => composer.toggle(key, on)}
          />
        ))}
      </View>
    </Card>
  );
}
