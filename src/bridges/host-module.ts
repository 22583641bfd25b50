import { type EmitterSubscription, NativeEventEmitter, NativeModules, requireNativeComponent, type ViewProps } from 'react-native';
import { Logger } from '#/base/Logger';
import { within } from '#/base/timing';
import type { HostModules, HostViews } from '#/bridges/host-contract';

type Part<Owner, Kind extends string> = Owner extends Record<Kind, infer Members> ? Members : unknown;

/** Constants and methods of a native module. */
export type HostModule<Name extends keyof HostModules> = Part<HostModules[Name], 'constants'> & Part<HostModules[Name], 'methods'>;
export type HostEvents<Name extends keyof HostModules> = Part<HostModules[Name], 'events'>;
type Signals<Name extends keyof HostModules, Own> = Pick<Own, Part<HostModules[Name], 'signals'> & keyof Own>;

/** React Native's emitter with typed event names and payloads. */
interface Emitter<Events> {
  /** The host may omit the payload. */
  addListener<Name extends keyof Events & string>(name: Name, listener: (payload?: Events[Name] | null) => void): EmitterSubscription;
  emit<Name extends keyof Events & string>(name: Name, payload: Events[Name]): void;
  removeAllListeners(name: keyof Events & string): void;
}

/** Legacy modules have their constants as properties, turbo modules return them from `getConstants()`. */
export function hostModule<Name extends keyof HostModules>(name: Name): HostModule<Name> {
  const module = NativeModules[name];
  let constants: Record<PropertyKey, unknown> | undefined;
  return module && new Proxy(module, { get: (_, key) => module[key] ?? (constants ??= module.getConstants?.())?.[key] });
}

/** `Own` types the payloads of the module's signals. Signals missing from the contract can't be used. */
export const hostEmitter = <Name extends keyof HostModules, Own = unknown>(name: Name): Emitter<HostEvents<Name> & Signals<Name, Own>> =>
  new NativeEventEmitter(NativeModules[name]);

export const hostView = <Name extends keyof HostViews>(name: Name) => requireNativeComponent<HostViews[Name]['props'] & ViewProps>(name);

/** Creates functions that subscribe to one event each. Their callers must remove the subscriptions. */
export const eventRegistrations =
  <Events>(emitter: Emitter<Events>) =>
  <Name extends keyof Events & string>(name: Name) =>
  (listener: (payload: Events[Name]) => void): EmitterSubscription =>
    emitter.addListener(name, payload => listener(payload as Events[Name]));

/** Like `eventRegistrations`, for object payloads: the host may omit any field, or the whole object. */
export const recordRegistrations =
  <Events>(emitter: Emitter<Events>) =>
  <Name extends keyof Events & string>(name: Name) =>
  (listener: (payload: Partial<Events[Name]>) => void): EmitterSubscription =>
    emitter.addListener(name, payload => listener(payload ?? {}));

const ANSWER_MS = 15_000;

/**
 * Rejects if the host doesn't answer in time, since screens would wait for the rest of the session. Calls for which the
 * host asks a server need `NETWORK_MS`. Those in which the user decides something, such as a login, need no limit.
 */
export const inTime = <Answer>(answer: Promise<Answer>, call: string, limit = ANSWER_MS): Promise<Answer> => within(limit, answer, call);

/** Errors that only bugs throw. Hosts, servers and the app itself reject with other ones. */
const FAULTS = [TypeError, ReferenceError, RangeError, SyntaxError];

/**
 * Lets callers ignore a promise: a rejection is logged, and awaiting the promise still throws. Bugs remain unhandled
 * rejections, which reach the crash reporter and fail tests.
 */
export function droppable<Answer>(answer: Answer): Answer {
  Promise.resolve(answer).catch((error: unknown) => {
    if (FAULTS.some(Fault => error instanceof Fault)) throw error;
    Logger.warn(error);
  });
  return answer;
}

/** Ignores the result of a call, and logs its rejection. */
export function fire(answer: unknown): void {
  droppable(answer);
}
