/*
 * Sets the shared search field up with the labels and look of the logging screen; the parent owns
 * the text and gets each change through onChange.
 */
import { useTheme } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { SearchField } from '@/core/widgets/inputs/SearchField';

type Props = { value: string; onChange: (text: string) => void };

export function LoggerSearch({ value, onChange }: Props) {
  const { lilacSoft } = useTheme().colors.home;
  return (
    <SearchField
      label="جست‌وجوی علائم و رویدادها"
      placeholder="جست‌وجو"
      value={value}
      onChangeText={onChange}
      iconSize={22}
      frame={{ paddingHorizontal: spacing.lg, backgroundColor: lilacSoft }}
    />
  );
}
