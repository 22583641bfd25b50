import axios from 'axios';
import { memo, type ErrorInfo, type ReactNode } from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { Sentry } from '#/analytics/Sentry';
import { FatalFallback, type FatalFallbackTexts } from './FatalFallback';

interface Props extends FatalFallbackTexts {
  children?: ReactNode;
  /** Names the place in reports. */
  screenName: string;
  /** Stands for what failed, where a message and a button would be too much. */
  fallback?: ReactNode;
  /** Another one draws the children again. */
  resetKey?: unknown;
}

/** Keeps a failure while drawing from taking the rest of the app down. */
export const FatalErrorBoundary = memo(function FatalErrorBoundary({ children, fallback, resetKey, screenName, ...texts }: Props) {
  const report = (error: unknown, { componentStack }: ErrorInfo) => {
    // The HTTP clients have reported theirs.
    if (axios.isAxiosError(error)) return;
    Sentry.error(new Error(`FatalErrorBoundary: ${screenName}`), { componentStack, error });
  };
  return (
    <ErrorBoundary
      fallbackRender={failure => (fallback === undefined ? <FatalFallback {...texts} {...failure} /> : fallback)}
      resetKeys={[resetKey]}
      onError={report}
    >
      {children}
    </ErrorBoundary>
  );
});
