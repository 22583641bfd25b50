import type { EmitterSubscription, NativeEventEmitter } from 'react-native';

/** Makes a module's registration operations, one for each event; their callers own the subscriptions. */
export const eventRegistrations =
  (emitter: NativeEventEmitter) =>
  <Payload>(name: string) =>
  (listener: (payload: Payload) => void): EmitterSubscription =>
    emitter.addListener(name, (payload: Payload) => listener(payload));

/** The same for events that carry a record: the host may leave out any member, and the record too. */
export const recordRegistrations =
  (emitter: NativeEventEmitter) =>
  <Payload extends object>(name: string) =>
  (listener: (payload: Partial<Payload>) => void): EmitterSubscription =>
    emitter.addListener(name, (payload?: Partial<Payload> | null) => listener(payload ?? {}));

/** Marks a host's answer as one that callers may drop: awaiting it still fails, ignoring it raises nothing. */
export function droppable<Answer>(answer: Answer): Answer {
  Promise.resolve(answer).catch(() => {});
  return answer;
}

/** For calls that are passed on without a result. */
export function fire(answer: unknown): void {
  droppable(answer);
}
