import { toPublicDetails } from './public-details';

/** The level of an `api` entry; ordinary outcomes have none. */
export const LogLevel = { error: 'error' } as const;
export type LogLevel = (typeof LogLevel)[keyof typeof LogLevel];

export const DisplayType = { ANALYTICS: 'ANALYTICS' } as const;
export type DisplayType = (typeof DisplayType)[keyof typeof DisplayType];

interface ApiEntry {
  detail: unknown;
  logLevel?: LogLevel;
  message: string;
}

interface DisplayEntry {
  eventName: string;
  isEvent?: boolean;
  params?: unknown;
  toolSignature: string;
}

/** Errors of an HTTP client contain the request's headers and body, so only their text is logged, without queries. */
function printable(value: unknown): unknown {
  if (!(value instanceof Error)) return value;
  const { message, name, stack = '' } = value;
  const text = toPublicDetails(message);
  return stack.includes(message) ? stack.replace(message, () => text) : `${name}: ${text}\n${stack}`;
}

function write(method: 'log' | 'warn' | 'error', ...values: unknown[]): void {
  if (!__DEV__) return;
  try {
    console[method](...values.map(printable));
  } catch {
    // A value that cannot be printed must not stop its caller.
  }
}

/** The developer's log: the console of development bundles, nothing in release ones. */
export class Logger {
  static log(value: unknown): void {
    write('log', value);
  }

  static warn(value: unknown): void {
    write('warn', value);
  }

  static error(value: unknown, ...detail: [unknown?]): void {
    write('error', value, ...detail);
  }

  static api({ detail, logLevel, message }: ApiEntry): void {
    write(logLevel === LogLevel.error ? 'error' : 'log', '[API]', message, detail);
  }

  static display(type: DisplayType, { eventName, isEvent, params, toolSignature }: DisplayEntry): void {
    write('log', `[${type}]`, toolSignature, isEvent ? 'event' : 'screen', eventName, params);
  }
}
