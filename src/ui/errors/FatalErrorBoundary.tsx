import axios from 'axios';
import { memo, type ErrorInfo, type ReactNode } from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { Sentry } from '#/analytics/Sentry';
import { FatalFallback, type FatalFallbackTexts } from './FatalFallback';

interface Props extends FatalFallbackTexts {
  children?: ReactNode;
  /** Names the place in reports. */
  screenName: string;
}

/** Keeps a failure while drawing from taking the rest of the app down. */
export const FatalErrorBoundary = memo(function FatalErrorBoundary({ children, screenName, ...texts }: Props) {
  const report = (error: unknown, { componentStack }: ErrorInfo) => {
    // The HTTP clients have reported theirs.
    if (axios.isAxiosError(error)) return;
    Sentry.error(new Error(`FatalErrorBoundary: ${screenName}`), { componentStack, error });
  };
  return (
    <ErrorBoundary onError={report} fallbackRender={failure => <FatalFallback {...texts} {...failure} />}>
      {children}
    </ErrorBoundary>
  );
});
