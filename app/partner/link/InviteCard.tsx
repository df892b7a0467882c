import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { partnerStyles } from '../partnerStyles';
import type { PartnerEditorState } from './usePartnerEditor';

export function InviteCard({ editor }: { editor: PartnerEditorState }) {
  const text = useThemedStyles(partnerStyles);
  const styles = useThemedStyles(sheet);
  const { code, isInvited, busy } = editor;
  return (
    <JournalCard tone="lilac">
      <View style={text.column}>
        <AppText role="heading" weight="bold" style={text.heading}>
          دعوت همراه
        </AppText>
        <AppText style={text.body}>
          کد را فقط به کسی بده که می‌خواهی همراهت باشد. او کلوا را نصب می‌کند، با حساب خودش وارد می‌شود
          و «نه، کد همراه دارم» را انتخاب می‌کند. کد تا 24 ساعت معتبر است و با ساخت کد تازه، کد قبلی
          باطل می‌شود.
        </AppText>
        <JournalButton label="ساخت کد دعوت" busy={busy} onPress={editor.invite} />
        {code && (
          <>
            <AppText
              selectable
              weight="bold"
              // A code that broke in two would be read out as two.
              maxFontSizeMultiplier={1.3}
              aria-live="polite"
              // Digit by digit: nobody can pass on a number of billions.
              aria-label={`کد دعوت همراه ${[...code].join(' ')}`}
              style={styles.code}
            >
              {code}
            </AppText>
            <JournalButton
              secondary
              label="اشتراک‌گذاری کد دعوت"
              disabled={busy}
              onPress={editor.share}
            />
          </>
        )}
        {isInvited && (
          <JournalButton secondary label="لغو دعوت" busy={busy} onPress={editor.cancel} />
        )}
      </View>
    </JournalCard>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    code: {
      fontSize: 26,
      lineHeight: 40,
      letterSpacing: 3,
      textAlign: 'center',
      writingDirection: 'ltr',
      color: home.ink,
    },
  });
