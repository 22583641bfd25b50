import { convertError, reportFailure } from './report-failure';

export type Operation = (...args: unknown[]) => unknown;

/** Wraps an operation so that its failures are reported, not thrown. Development builds report and rethrow them. */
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
