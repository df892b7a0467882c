import { SearchField } from '@/core/SearchField';
import { useTheme } from '@/core/theme';
import { spacing } from '@/core/tokens';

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
