import { ReadingState } from '@/core/widgets/ReadingState';

type Props = { error: string | undefined; onRetry: () => void };

/** Stands in for her conversations while they are on their way or can't be had. */
export const InboxState = ({ error, onRetry }: Props) => (
  <ReadingState
    loading={!error}
    error={error}
    loadingTitle="دریافت گفت‌وگوها"
    errorTitle={error}
    errorDetail=""
    onRetry={onRetry}
  />
);
