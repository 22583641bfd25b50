import { convertError, reportFailure } from './report-failure';

export type Operation = (...args: unknown[]) => unknown;

/** Makes an operation report its failures instead of throwing them. Development builds do both. */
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
