import { View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { ReadingSection } from '@/core/widgets/ReadingSection';
import { ReadingState } from '@/core/widgets/ReadingState';
import { listStyles } from '../lists/listStyles';
import { ContinueLearning } from '../paths/ContinueLearning';
import { resumePath } from '../paths/learningPaths';
import { PathCards } from '../paths/PathCards';
import { ReadingFilters } from '../ReadingFilters';
import { educationPaths, filterPaths, type PathFilter, pathFilters } from './educationOrder';
import { TabIntro } from './TabIntro';
import type { Education } from './useEducation';

type Props = Education & {
  filter: PathFilter;
  onFilter: (filter: PathFilter) => void;
};

export function PathsTab({ life, order, paths, history, filter, onFilter }: Props) {
  const styles = useThemedStyles(listStyles);
  const read = history.data ?? [];
  const ordered = educationPaths(paths.data ?? [], order);
  const shown = filterPaths(ordered, filter);
  const resumed = resumePath(ordered, read, life.leftBehind);
  return (
    <>
      <TabIntro title="یک موضوع، چند قدم روشن" detail="با یک مسیر شروع کن و هر وقت خواستی برگرد." />
      {resumed && (
        <>
          <ReadingSection title="در حال یادگیری" />
          <ContinueLearning path={resumed} history={read} />
        </>
      )}
      <ReadingSection title="همهٔ مسیرها" />
      <View style={styles.filters}>
        <ReadingFilters options={pathFilters} selected={filter} onSelect={onFilter} />
      </View>
      {shown.length > 0 ? (
        <PathCards paths={shown} history={read} />
      ) : (
        <ReadingState
          {...paths}
          onRetry={paths.retry}
          title="هنوز مسیری در این بخش نیست"
          detail="موضوع دیگری را انتخاب کن."
        />
      )}
    </>
  );
}
