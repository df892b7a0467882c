import { validPartnerInvite } from 'domain/partner';
import { useState } from 'react';
import { View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { CodeField } from '../CodeField';
import { partnerStyles } from '../partnerStyles';
import type { PartnerEditorState } from './usePartnerEditor';

export function JoinCard({ editor }: { editor: PartnerEditorState }) {
  const text = useThemedStyles(partnerStyles);
  const [code, setCode] = useState('');
  return (
    <JournalCard>
      <View style={text.column}>
        <AppText role="heading" weight="bold" style={text.heading}>
          کد دعوت داری؟
        </AppText>
        <AppText style={text.body}>
          با پذیرش کد، همراه آن حساب می‌شوی و فقط اطلاعاتی را می‌بینی که صاحب حساب انتخاب کرده است.
        </AppText>
        <CodeField
          label="واردکردن کد دعوت"
          placeholder="کد دعوت"
          value={code}
          disabled={editor.busy}
          onChange={setCode}
        />
        <JournalButton
          label="اتصال و دیدن خانهٔ همراه"
          busy={editor.busy}
          disabled={!validPartnerInvite(code)}
          onPress={() => editor.accept(code)}
        />
      </View>
    </JournalCard>
  );
}
