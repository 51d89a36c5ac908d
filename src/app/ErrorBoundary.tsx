import { Component, type ErrorInfo, type ReactNode } from 'react';
import { captureException } from '@/platform/errorReporting/report';

type Props = { children?: ReactNode };

/** Reports an error thrown while rendering. Renders nothing from then on. */
export class ErrorBoundary extends Component<Props, { isBroken: boolean }> {
  override state = { isBroken: false };

  static getDerivedStateFromError() {
    return { isBroken: true };
  }

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    captureException(error, { extra: { componentStack } });
  }

  override render() {
    return this.state.isBroken ? null : this.props.children;
  }
}
