import type { EmitterSubscription, NativeEventEmitter } from 'react-native';

/** A registration operation for one event; its caller owns the subscription. */
export function eventRegistration<Payload>(emitter: NativeEventEmitter, name: string) {
  return (listener: (payload: Payload) => void): EmitterSubscription =>
    emitter.addListener(name, (payload: Payload) => listener(payload));
}

/** Marks a host's answer as one that callers may drop: awaiting it still fails, ignoring it raises nothing. */
export function droppable<Answer>(answer: Answer): Answer {
  Promise.resolve(answer).catch(() => {});
  return answer;
}

/** For calls that are passed on without a result. */
export function fire(answer: unknown): void {
  droppable(answer);
}
