import axios from 'axios';
import { type ErrorInfo, memo, type ReactNode, type RefObject, useRef } from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { Sentry } from '#/analytics/Sentry';
import { FatalFallback, type FatalFallbackTexts } from './FatalFallback';
import { useDataOfFailure } from './useDataOfFailure';

interface Props extends FatalFallbackTexts {
  children?: ReactNode;
  /** Names the place in reports. */
  screenName: string;
  /** Stands for what failed, where a message and a button would be too much. */
  fallback?: ReactNode;
  /** Another one draws the children again. */
  resetKey?: unknown;
}

/** Where data keeps changing, what fails with all of it must not be drawn for ever. */
const MOST_RETRIES = 3;

/** Keeps a failure while drawing from taking the rest of the app down, and tries again when its data is new. */
export const FatalErrorBoundary = memo(function FatalErrorBoundary({ children, fallback, resetKey, screenName, ...texts }: Props) {
  const retriesRef = useRef(0);
  const report = (error: unknown, { componentStack }: ErrorInfo) => {
    // The HTTP clients have reported theirs.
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
