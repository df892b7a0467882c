/*
 * Lets her pick the app's appearance; the choice lives in the theme, not here.
 */
import { useTheme } from '@/core/design/theme';
import { SegmentedChoice } from '@/core/widgets/inputs/SegmentedChoice';

/**
 * Ids are what setPreference receives; `as const` keeps them literals instead of plain strings.
 */
const choices = [
  { id: 'system', label: 'خودکار' },
  { id: 'light', label: 'روشن' },
  { id: 'dark', label: 'تاریک' },
] as const;

export function ThemeChoice({ soft }: { soft?: boolean }) {
  const { preference, setPreference } = useTheme();
  return (
    <SegmentedChoice
      soft={soft}
      title="ظاهر برنامه"
      choices={choices}
      value={preference}
      onChange={setPreference}
    />
  );
}
