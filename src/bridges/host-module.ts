import { type EmitterSubscription, NativeEventEmitter, NativeModules, requireNativeComponent, type ViewProps } from 'react-native';
import { Logger } from '#/base/Logger';
import type { HostModules, HostViews } from '#/bridges/host-contract';

type Part<Owner, Kind extends string> = Owner extends Record<Kind, infer Members> ? Members : unknown;

/** A native module as a bridge calls it. */
export type HostModule<Name extends keyof HostModules> = Part<HostModules[Name], 'constants'> & Part<HostModules[Name], 'methods'>;
export type HostEvents<Name extends keyof HostModules> = Part<HostModules[Name], 'events'>;
type Signals<Name extends keyof HostModules, Own> = Pick<Own, Part<HostModules[Name], 'signals'> & keyof Own>;

/** The toolkit's emitter, for events of known names and payloads. */
interface Emitter<Events> {
  /** A host that has nothing to say may send nothing. */
  addListener<Name extends keyof Events & string>(name: Name, listener: (payload?: Events[Name] | null) => void): EmitterSubscription;
  emit<Name extends keyof Events & string>(name: Name, payload: Events[Name]): void;
  removeAllListeners(name: keyof Events & string): void;
}

/** An old-style module has its constants as properties; one made by the toolkit's code generator has to be asked for them. */
export function hostModule<Name extends keyof HostModules>(name: Name): HostModule<Name> {
  const module = NativeModules[name];
  let constants: Record<PropertyKey, unknown> | undefined;
  return module && new Proxy(module, { get: (_, key) => module[key] ?? (constants ??= module.getConstants?.())?.[key] });
}

/** `Own` has the payloads of the module's signals; one that the contract doesn't name can't be used. */
export const hostEmitter = <Name extends keyof HostModules, Own = unknown>(name: Name): Emitter<HostEvents<Name> & Signals<Name, Own>> =>
  new NativeEventEmitter(NativeModules[name]);

export const hostView = <Name extends keyof HostViews>(name: Name) => requireNativeComponent<HostViews[Name]['props'] & ViewProps>(name);

/** Makes a module's registration operations, one for each event; their callers own the subscriptions. */
export const eventRegistrations =
  <Events>(emitter: Emitter<Events>) =>
  <Name extends keyof Events & string>(name: Name) =>
  (listener: (payload: Events[Name]) => void): EmitterSubscription =>
    emitter.addListener(name, payload => listener(payload as Events[Name]));

/** The same for events that carry a record: the host may leave out any member, and the record too. */
export const recordRegistrations =
  <Events>(emitter: Emitter<Events>) =>
  <Name extends keyof Events & string>(name: Name) =>
  (listener: (payload: Partial<Events[Name]>) => void): EmitterSubscription =>
    emitter.addListener(name, payload => listener(payload ?? {}));

/** What only a fault in the code throws. Hosts, servers and the app's own refusals fail with other errors. */
const FAULTS = [TypeError, ReferenceError, RangeError, SyntaxError];

/**
 * Marks an answer as one that callers may drop: awaiting it still fails, and ignoring it raises nothing but a fault in
 * the code. That stays an unhandled rejection, which the crash reporter gets and tests fail for.
 */
export function droppable<Answer>(answer: Answer): Answer {
  Promise.resolve(answer).catch((error: unknown) => {
    if (FAULTS.some(Fault => error instanceof Fault)) throw error;
    Logger.warn(error);
  });
  return answer;
}

/** For calls that are passed on without a result. */
export function fire(answer: unknown): void {
  droppable(answer);
}
