import type { PartnerSharedView } from 'domain/api/partner';
import { formatDateKey, formatDateRange } from 'domain/jalali';
import { partnerWellbeing } from 'domain/partner';
import { View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { useToday } from '@/core/useToday';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { partnerStyles } from '../partnerStyles';
import { ovulationEstimate, periodEstimate } from '../sharedEstimates';
import { HomeHero } from './HomeHero';

type Props = {
  shared: PartnerSharedView;
  /** Missing while there is nothing to read yet. */
  onLearn: (() => void) | undefined;
};

/** How she is today, as far as she tells. */
export function SharedToday({ shared, onLearn }: Props) {
  const text = useThemedStyles(partnerStyles);
  const { fertility, wellbeing, support } = shared;
  const ovulation = ovulationEstimate(fertility);
  return (
    <>
      <HomeHero
        icon="relationship"
        size={40}
        caption={formatDateKey(useToday(), 'EEEE d MMMM')}
        title={titleOf(shared)}
        text={standingOf(shared)}
      />
      {fertility && (
        <JournalCard tone="lilac">
          <AppText weight="semibold" style={text.body}>
            روزهای باروری، تخمینی
          </AppText>
          <AppText style={text.body}>
            {fertility.window ? formatDateRange(fertility.window) : 'بازهٔ باروری مشخص نیست.'}
          </AppText>
          {ovulation && <AppText style={text.caption}>{ovulation}</AppText>}
        </JournalCard>
      )}
      {wellbeing && partnerWellbeing[wellbeing] && (
        <JournalCard tone="sage">
          <AppText weight="semibold" style={text.body}>
            حالی که با تو به اشتراک گذاشته
          </AppText>
          <AppText style={text.body}>{partnerWellbeing[wellbeing]}</AppText>
        </JournalCard>
      )}
      {support && (
        <JournalCard>
          <View style={text.column}>
            <AppText weight="semibold" style={text.body}>
              امروز چطور همراهش باشی؟
            </AppText>
            <AppText style={text.body}>
              از او بپرس امروز چه کمکی می‌خواهد. ممکن است به گفت‌وگو، همراهی یا کمی خلوت نیاز داشته
              باشد.
            </AppText>
            {onLearn && <JournalButton secondary label="مطالب مرتبط را ببین" onPress={onLearn} />}
          </View>
        </JournalCard>
      )}
    </>
  );
}

function titleOf({ experience, pregnancy, cycle }: PartnerSharedView): string {
  if (experience === 'pregnancy')
    return pregnancy ? `هفتهٔ ${pregnancy.weeks} و ${pregnancy.days} روز` : 'همراه در بارداری';
  return cycle?.day ? `روز ${cycle.day} چرخه` : 'امروز در کنار هم';
}

function standingOf({ pregnancy, cycle }: PartnerSharedView): string {
  if (pregnancy) return `موعد زایمان، تخمینی: ${formatDateKey(pregnancy.dueDate)}`;
  return cycle
    ? periodEstimate(cycle)
    : 'وقتی اطلاعات کافی و اجازهٔ نمایش آن باشد، وضعیت اینجا دیده می‌شود.';
}
