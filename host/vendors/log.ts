import { answerOf, isAnswerable } from '../phone/answers';
import { Log } from '../phone/log';

interface VendorCall {
  vendor: string;
  method: string;
  /** Arguments, including callbacks, which a test can call as the vendor would. */
  args: unknown[];
}

export const vendorCalls = new Log<VendorCall>();

type Method = (...args: any[]) => unknown;

/** Returns a vendor's method that logs each call. Its result can be set by hand. */
export function recorded<Own extends Method>(vendor: string, method: string, own: Own): Own {
  isAnswerable(vendor, method);
  return ((...args: unknown[]) => {
    vendorCalls.add({ vendor, method, args });
    return answerOf(vendor, method, args, own);
  }) as Own;
}

export const recordedAll = <Methods extends Record<string, Method>>(vendor: string, methods: Methods): Methods =>
  Object.fromEntries(Object.entries(methods).map(([name, own]) => [name, recorded(vendor, name, own)])) as Methods;

export const nothing = (..._args: any[]): void => {};
export const soon = async (..._args: any[]): Promise<void> => {};

/** Firebase's functions take their instance first; the log leaves it out. */
export function firebase<Methods extends Record<string, Method>>(vendor: string, methods: Methods): Methods {
  const own = recordedAll(vendor, methods);
  return Object.fromEntries(
    Object.keys(methods).map(name => [name, (_instance: unknown, ...args: unknown[]) => own[name]!(...args)]),
  ) as Methods;
}
