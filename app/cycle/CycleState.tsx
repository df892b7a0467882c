import { ReadingState } from '@/core/ReadingState';
import type { useCycle } from './data/useCycle';

/** Stands in for what the cycle would tell while it is on its way or can't be had. */
export const CycleState = ({
  cycle: { loading, error, retry },
}: {
  cycle: Pick<ReturnType<typeof useCycle>, 'loading' | 'error' | 'retry'>;
}) => (
  <ReadingState
    loading={loading}
    error={error}
    onRetry={retry}
    loadingTitle="در حال دریافت چرخه"
    errorTitle="دریافت چرخه انجام نشد"
    errorDetail="اتصال را بررسی کن و دوباره تلاش کن."
  />
);
