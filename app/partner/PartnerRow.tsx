import { router } from 'expo-router';
import { features } from '@/core/features';
import { HomeRow } from '@/core/widgets/rows/HomeRow';
import { usePartner } from './usePartner';

type Props = { title: string; detail: string };

/** The way to her companion; it invites one, in the given words, while there is none. */
export const PartnerRow = (invitation: Props) => features.partner && <Row {...invitation} />;

function Row(invitation: Props) {
  const { data } = usePartner({ polling: false });
  const isAlone = data?.connection === null;
  const isCompanion = data?.connection?.role === 'companion';
  const detail = isCompanion
    ? 'ببین چه چیزی را با تو در میان گذاشته'
    : 'انتخاب کن چه چیزی را ببیند';
  const words = isAlone ? invitation : { title: 'همراه', detail };
  return (
    <HomeRow
      {...words}
      icon="partner"
      tone="sage"
      onPress={() => router.push(isAlone ? '/(app)/partner-link' : '/(app)/partner')}
    />
  );
}
