import { Component, type ComponentType, type ReactNode } from 'react';
import { ReadingState } from './ReadingState';

type Failed = { retry: () => void };

type Props = {
  children: ReactNode;
  /** Stands in the place of what failed. */
  instead?: ComponentType<Failed>;
};

/** Keeps a fault in drawing from taking away more than what lies within. React prints the fault. */
export class Boundary extends Component<Props, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  retry = () => this.setState({ failed: false });

  override render() {
    const { children, instead: Instead = FailedPart } = this.props;
    return this.state.failed ? <Instead retry={this.retry} /> : children;
  }
}

const FailedPart = ({ retry }: Failed) => (
  <ReadingState error errorTitle="این بخش باز نشد" onRetry={retry} />
);
