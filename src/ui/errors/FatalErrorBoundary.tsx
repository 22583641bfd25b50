import axios from 'axios';
import { type ErrorInfo, memo, type ReactNode, type RefObject, useRef } from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { Sentry } from '#/analytics/Sentry';
import { FatalFallback, type FatalFallbackTexts } from './FatalFallback';
import { useDataOfFailure } from './useDataOfFailure';

interface Props extends FatalFallbackTexts {
  children?: ReactNode;
  /** Name of the failed part in error reports. */
  screenName: string;
  /** Replaces the error message and its button where they would be too much. */
  fallback?: ReactNode;
  onFailure?: () => void;
  /** A new value renders the children again. */
  resetKey?: unknown;
}

/** Limits the retries, since the children may fail with every new response. */
const MOST_RETRIES = 3;

/** Catches render errors, so that the rest of the app keeps working, and retries when data has changed. */
export const FatalErrorBoundary = memo(function FatalErrorBoundary({
  children,
  fallback,
  onFailure,
  resetKey,
  screenName,
  ...texts
}: Props) {
  const retriesRef = useRef(0);
  const report = (error: unknown, { componentStack }: ErrorInfo) => {
    onFailure?.();
    // The HTTP clients have already reported failed requests.
    if (axios.isAxiosError(error)) return;
    Sentry.error(new Error(`FatalErrorBoundary: ${screenName}`), { componentStack, error });
  };
  return (
    <ErrorBoundary
      fallbackRender={failure => (
        <Failure {...texts} {...failure} retriesRef={retriesRef}>
          {fallback}
        </Failure>
      )}
      resetKeys={[resetKey]}
      onError={report}
    >
      {children}
    </ErrorBoundary>
  );
});

interface FailureProps extends FatalFallbackTexts {
  children: ReactNode;
  error: unknown;
  retriesRef: RefObject<number>;
  resetErrorBoundary: () => void;
}

function Failure({ children, onRecovery, resetErrorBoundary, retriesRef, ...failure }: FailureProps) {
  const { askAgain } = useDataOfFailure(() => {
    if (retriesRef.current >= MOST_RETRIES) return;
    retriesRef.current += 1;
    resetErrorBoundary();
  });
  const recover = () => {
    retriesRef.current = 0;
    askAgain();
    onRecovery?.();
  };
  return children === undefined ? <FatalFallback {...failure} resetErrorBoundary={resetErrorBoundary} onRecovery={recover} /> : children;
}
