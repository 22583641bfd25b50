import { DeviceEventEmitter } from 'react-native-web';
import { Log } from '../phone/log';

export interface NativeCall {
  module: string;
  method: string;
  args: unknown[];
}

type Method = (...args: any[]) => unknown;

interface Definition {
  /** Read afresh each time, as the phone may change under the app. */
  constants?: Record<string, () => unknown>;
  /** Methods without an answer. */
  tell?: Record<string, Method>;
  /** Methods that answer with a promise. */
  ask?: Record<string, Method>;
}

export const nativeCalls = new Log<NativeCall>();
export const NativeModules: Record<string, any> = {};

const answers = new Map<string, unknown>();
const keyOf = (module: string, name: string) => `${module}.${name}`;

/** Sets what a method or a constant answers: a value, or a function of the arguments. Without one, its own answer again. */
export function setAnswer(module: string, name: string, ...answer: [] | [unknown]): void {
  if (!(name in (NativeModules[module] ?? {}))) throw new Error(`The phone has no ${module}.${name}`);
  if (answer.length === 0) return void answers.delete(keyOf(module, name));
  // A failure waits here until the method is called.
  if (answer[0] instanceof Promise) answer[0].catch(() => {});
  answers.set(keyOf(module, name), answer[0]);
}

export const clearAnswers = (): void => answers.clear();

// Taken before a test can put its own clock in place: the phone's side never waits for the app's timers.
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

function call(module: string, method: string, args: unknown[], own: Method): unknown {
  nativeCalls.add({ module, method, args });
  const key = keyOf(module, method);
  if (!answers.has(key)) return own(...args);
  const answer = answers.get(key);
  return typeof answer === 'function' ? (answer as Method)(...args) : answer;
}

export function defineModule(name: string, { constants = {}, tell = {}, ask = {} }: Definition): void {
  const module: Record<string, unknown> = {
    addListener: () => {},
    removeListeners: () => {},
    getConstants: () => Object.fromEntries(Object.keys(constants).map(key => [key, module[key]])),
  };
  for (const [key, read] of Object.entries(constants)) {
    const get = () => (answers.has(keyOf(name, key)) ? answers.get(keyOf(name, key)) : read());
    Object.defineProperty(module, key, { get, enumerable: true });
  }
  for (const [key, own] of Object.entries(tell)) module[key] = (...args: unknown[]) => void call(name, key, args, own);
  for (const [key, own] of Object.entries(ask)) {
    // An answer never comes in the task that asked.
    module[key] = async (...args: unknown[]) => {
      const answer = Promise.resolve().then(() => call(name, key, args, own));
      answer.catch(() => {});
      await nextTask();
      return answer;
    };
  }
  NativeModules[name] = module;
}

/** Native events share one channel, so the module only says where an event belongs. */
export function emit(_module: string, event: string, payload?: unknown): void {
  DeviceEventEmitter.emit(event, payload);
}

export const TurboModuleRegistry = {
  get: (name: string) => NativeModules[name] ?? null,
  getEnforcing(name: string) {
    if (!NativeModules[name]) throw new Error(`The phone has no native module "${name}"`);
    return NativeModules[name];
  },
};
