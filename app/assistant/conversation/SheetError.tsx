import { AppText } from '@/core/AppText';
import { useThemedStyles } from '@/core/theme';
import { assistantStyles } from '../kit/assistantStyles';

/** Why a change failed, said where she made it: the sheet covers the conversation. */
export function SheetError({ text }: { text: string | undefined }) {
  const assistant = useThemedStyles(assistantStyles);
  return text ? (
    <AppText role="alert" style={assistant.error}>
      {text}
    </AppText>
  ) : null;
}
