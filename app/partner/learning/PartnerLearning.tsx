import { useState } from 'react';
import { View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { JournalNotice } from '@/core/widgets/journal/JournalNotice';
import { useHardwareBack } from '@/platform/hardwareBack';
import { partnerStyles } from '../partnerStyles';
import { ContentReader } from './ContentReader';
import { LearningTabs } from './LearningTabs';
import { type PartnerEntry, type PartnerMode, partnerContent } from './partnerContent';

const modes = [
  { id: 'cycle', label: 'چرخه', spoken: 'مطالب چرخه' },
  { id: 'ttc', label: 'اقدام', spoken: 'مطالب اقدام' },
  { id: 'pregnancy', label: 'بارداری', spoken: 'مطالب بارداری' },
] as const;

const formats = [
  { id: 'article', label: 'مقاله' },
  { id: 'story', label: 'استوری' },
  { id: 'quiz', label: 'کوییز' },
  { id: 'poll', label: 'پرسش برای خودت' },
] as const;

type Props = {
  initialMode?: PartnerMode;
  /** Another page is shown, which should be read from its top. */
  onNavigate: () => void;
};

/** What was written for companions, read in place. */
export function PartnerLearning({ initialMode = 'cycle', onNavigate }: Props) {
  const text = useThemedStyles(partnerStyles);
  const [mode, setMode] = useState<PartnerMode>(initialMode);
  const [format, setFormat] = useState<PartnerEntry['kind']>('article');
  const [openId, setOpenId] = useState<string>();
  const entries = partnerContent.catalog(mode);
  const open = entries.find(({ id }) => id === openId);
  const show = (id: string | undefined) => {
    setOpenId(id);
    onNavigate();
  };
  useHardwareBack(() => {
    if (open) show(undefined);
    return open !== undefined;
  });

  if (open)
    return (
      <>
        <JournalCard>
          <View style={text.column}>
            <JournalButton
              secondary
              label="بازگشت به مطالب همراه"
              onPress={() => show(undefined)}
            />
            <AppText role="heading" weight="bold" style={text.heading}>
              {open.title}
            </AppText>
          </View>
        </JournalCard>
        <ContentReader key={open.id} entry={open} onArticle={show} />
      </>
    );
  return (
    <>
      <JournalCard>
        <View style={text.column}>
          <AppText role="heading" weight="bold" style={text.heading}>
            مطالب اختصاصی همراه
          </AppText>
          <AppText style={text.body}>موضوعی را که می‌خواهی درباره‌اش بیشتر بدانی انتخاب کن.</AppText>
          <LearningTabs tabs={modes} selected={mode} onSelect={setMode} />
          <LearningTabs tabs={formats} selected={format} onSelect={setFormat} />
        </View>
      </JournalCard>
      <EntryList entries={entries.filter(({ kind }) => kind === format)} onOpen={show} />
    </>
  );
}

type ListProps = { entries: PartnerEntry[]; onOpen: (id: string) => void };

function EntryList({ entries, onOpen }: ListProps) {
  const text = useThemedStyles(partnerStyles);
  if (entries.length === 0)
    return <JournalNotice>مطالب این بخش پس از آماده شدن در دسترس قرار می‌گیرند.</JournalNotice>;
  return entries.map((entry) => (
    <JournalCard key={entry.id}>
      <View style={text.column}>
        <AppText weight="bold" style={text.heading}>
          {entry.title}
        </AppText>
        {entry.kind === 'article' && <AppText style={text.body}>{entry.summary}</AppText>}
        <JournalButton
          secondary
          label={`باز کردن ${entry.title}`}
          onPress={() => onOpen(entry.id)}
        />
      </View>
    </JournalCard>
  ));
}
