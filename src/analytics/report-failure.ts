/*
 * Sends an error to both reporting services, and describes a caught value for a message.
 */
import { Crashlytics } from './Crashlytics';
import { Sentry } from './Sentry';

export function convertError(value: unknown): string {
  if (value instanceof Error) return value.message;
  // Circular structures and BigInt values make `JSON.stringify` throw.
  try {
    return JSON.stringify(value);
  } catch {
    return 'parse error (JSON.stringify)';
  }
}

export function reportFailure(error: Error): void {
  Crashlytics.error(error);
  Sentry.error(error);
}
