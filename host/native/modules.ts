import { DeviceEventEmitter } from 'react-native-web';
import type { HostModules } from '#/bridges/host-contract';
import type { HostEvents, HostModule } from '#/bridges/host-module';
import { answerOf, constantOf, isAnswerable } from '../phone/answers';
import { Log } from '../phone/log';

interface NativeCall {
  module: string;
  method: string;
  args: unknown[];
}

type Method = (...args: any[]) => unknown;

interface Definition {
  /** Constants are read on each access, since the phone may change while the app runs. */
  constants?: Record<string, () => unknown>;
  /** Methods without a return value. */
  tell?: Record<string, Method>;
  /** Methods that return a promise. If their result is a function, it is called when the response arrives. */
  ask?: Record<string, Method>;
}

type Kind<Member> = Member extends (...args: never[]) => infer Result ? (Result extends Promise<unknown> ? 'ask' : 'tell') : 'constants';
type Answer<Value> = Value | (() => Value);
type StandIn<Member> = [Member] extends [(...args: infer Args) => infer Result]
  ? (...args: Args) => Result extends Promise<infer Value> ? Answer<Value> | Promise<Answer<Value>> : unknown
  : () => Member;
/** Exactly the members that the host contract gives a module. */
type Agreed<Module> = {
  [Part in Kind<Module[keyof Module]>]: {
    [Name in keyof Module as Kind<Module[Name]> extends Part ? Name : never]: StandIn<Module[Name]>;
  };
};

export const nativeCalls = new Log<NativeCall>();
export const NativeModules: Record<string, any> = {};

// These functions are captured before a test fakes them: the phone never waits for the app's timers.
const nextTask: () => Promise<void> = (() => {
  if (typeof setImmediate === 'function') {
    const immediate = setImmediate;
    return () => new Promise<void>(resolve => void immediate(resolve));
  }
  const waiting: (() => void)[] = [];
  const { port1, port2 } = new MessageChannel();
  port1.onmessage = () => waiting.shift()?.();
  return () =>
    new Promise<void>(resolve => {
      waiting.push(resolve);
      port2.postMessage(null);
    });
})();

/** Logs a native call and returns the phone's result, or the one set by hand. */
export function called(module: string, method: string, args: unknown[], own: Method): unknown {
  nativeCalls.add({ module, method, args });
  return answerOf(module, method, args, own);
}

export function defineAnyModule(name: string, { constants = {}, tell = {}, ask = {} }: Definition): void {
  const module: Record<string, unknown> = {
    addListener: () => {},
    removeListeners: () => {},
    getConstants: () => Object.fromEntries(Object.keys(constants).map(key => [key, module[key]])),
  };
  for (const key of [constants, tell, ask].flatMap(Object.keys)) isAnswerable(name, key);
  for (const [key, read] of Object.entries(constants)) {
    Object.defineProperty(module, key, { get: () => constantOf(name, key, read), enumerable: true });
  }
  for (const [key, own] of Object.entries(tell)) module[key] = (...args: unknown[]) => void called(name, key, args, own);
  for (const [key, own] of Object.entries(ask)) {
    module[key] = async (...args: unknown[]) => {
      const answer = (async () => called(name, key, args, own))();
      answer.catch(() => {});
      // A native call never resolves in the task that made it.
      await nextTask();
      const value = await answer;
      return typeof value === 'function' ? value() : value;
    };
  }
  NativeModules[name] = module;
}

export const defineModule: <Name extends keyof HostModules>(name: Name, definition: Agreed<HostModule<Name>>) => void = defineAnyModule;

/** All modules share one event channel, so `_module` only says where an event belongs. */
export function emitAny(_module: string, event: string, payload?: unknown): void {
  DeviceEventEmitter.emit(event, payload);
}

export const emit: <Name extends keyof HostModules, Event extends keyof HostEvents<Name> & string>(
  module: Name,
  event: Event,
  payload: HostEvents<Name>[Event],
) => void = emitAny;

export const TurboModuleRegistry = {
  get: (name: string) => NativeModules[name] ?? null,
  getEnforcing(name: string) {
    if (!NativeModules[name]) throw new Error(`The phone has no native module "${name}"`);
    return NativeModules[name];
  },
};
