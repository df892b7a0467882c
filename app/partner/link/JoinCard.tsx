import { validPartnerInvite } from 'domain/partner';
import { useState } from 'react';
import { View } from 'react-native';
import { AppText } from '@/core/AppText';
import { JournalButton } from '@/core/buttons/JournalButton';
import { JournalCard } from '@/core/journal/JournalCard';
import { useThemedStyles } from '@/core/theme';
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
