import { Component, type ReactElement, type ReactNode } from 'react';
import { useText } from '#/i18n/text-bundle';
import { Box } from '../primitives/box';
import { Text } from '../primitives/text';

type BoundaryProps = {
  children: ReactNode;
  /** What stands there once something has thrown; nothing, if this is not said. */
  instead?: (tryAgain: () => void) => ReactNode;
  /** What is drawn: when it changes, it is tried again. */
  of?: unknown;
};

type BoundaryState = { hasFailed: boolean; of: unknown };

/** Keeps to itself what throws while it is drawn. React tells the console of it, and so the support log. */
export class ErrorBoundary extends Component<BoundaryProps, BoundaryState> {
  override state: BoundaryState = { hasFailed: false, of: this.props.of };

  static getDerivedStateFromError(): Partial<BoundaryState> {
    return { hasFailed: true };
  }

  static getDerivedStateFromProps({ of }: BoundaryProps, state: BoundaryState) {
    return of === state.of ? null : { hasFailed: false, of };
  }

  private readonly tryAgain = () => this.setState({ hasFailed: false });

  override render() {
    const { children, instead } = this.props;
    return this.state.hasFailed ? instead?.(this.tryAgain) : children;
  }
}

/** One of many, such as a message or a row: the others stay when it can't be drawn. */
export function OneOfMany({ children }: { children: ReactElement }) {
  return (
    <ErrorBoundary of={children.props} instead={failedPart}>
      {children}
    </ErrorBoundary>
  );
}

const failedPart = () => <FailedPart />;

function FailedPart() {
  const { t } = useText();
  return (
    <Box px="gutter" py="m">
      <Text variant="small" tone="text3">
        {t('mobile.page.partFailed')}
      </Text>
    </Box>
  );
}
