import { convertError, reportFailure } from './report-failure';

export type Operation = (...args: unknown[]) => unknown;

/** Callers never see a failure, but in development builds, where it is thrown on after it was reported. */
export function guardOperation(operation: Operation, isThrownOn: () => boolean): Operation {
  const fail = (kind: 'Function' | 'AsyncFunction', failure: unknown) => {
    const error = new Error(`[AnalyticsContainer: ${kind}] ${convertError(failure)}`);
    reportFailure(error);
    if (isThrownOn()) throw error;
    return undefined;
  };
  return (...args) => {
    try {
      const result = operation(...args);
      return result instanceof Promise ? result.catch(failure => fail('AsyncFunction', failure)) : result;
    } catch (failure) {
      return fail('Function', failure);
    }
  };
}
