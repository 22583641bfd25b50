import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import vm from 'node:vm';
import { DeviceEventEmitter } from 'react-native-web';
import { ROOT_COMPONENT } from '#/bridges/host-contract';
import { NativeModules } from '../native/modules';
import type { Os } from '../phone/device';
import { createScreen } from './screen';
import { faultOf, faultOfListener, hostViews } from './signatures';
import { type Callback, isAbsent, type Methods, toolkitModules } from './toolkit-modules';

/** Native views whose properties and commands the toolkit requests from the phone. */
const VIEWS = Object.fromEntries(
  [{ name: 'RNCMaskedView', props: [], commands: [] }, ...hostViews()].map(({ name, props, commands }) => [
    name,
    {
      NativeProps: Object.fromEntries(props.map(prop => [prop, 'unknown'])),
      Commands: Object.fromEntries(commands.map((command, id) => [command, id])),
    },
  ]),
);

/** Old-style modules have their constants as properties; those of the toolkit's code generator have `getConstants`. */
export type ModuleKind = 'old-style' | 'generated';

/**
 * Runs the bundle on a phone without a display, which provides everything beyond the language itself. The host's
 * modules are those of the stand-in phone.
 */
export function startPhone(os: Os, kind: ModuleKind, { bundle, folder }: { bundle: string; folder: string }) {
  // Android finds pictures by name, iOS by their path beside the bundle.
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' });
  const pictures = new Set(files.map(file => (os === 'ios' ? `file:///${file}` : path.parse(file).name)));
  const screen = createScreen(uri => pictures.has(uri));
  const { faults, renderer } = screen;

  const world = vm.createContext({});
  const phone = vm.runInContext('globalThis', world);
  const callable: Record<string, () => any> = {};
  let isOn = true;

  /** Copies a value into the bundle's context, as plain data. */
  const crossing = (value: unknown) => (value === undefined ? undefined : phone.JSON.parse(JSON.stringify(value)));
  const raise = (event: string, payload?: unknown) => isOn && callable.RCTDeviceEventEmitter!().emit(event, crossing(payload));

  const after = (run: Callback, wait = 0, ...args: unknown[]) => setTimeout(() => isOn && run(...args), wait);
  const intervals = new Set<NodeJS.Timeout>();
  function every(run: Callback, wait: number) {
    const interval = setInterval(run, wait);
    intervals.add(interval);
    return interval;
  }

  function hostModule(name: keyof typeof NativeModules): Methods {
    const { addListener: _, removeListeners, getConstants, ...members } = NativeModules[name];
    const watched =
      (method: string, own: (...args: unknown[]) => Promise<unknown> | undefined) =>
      (...args: unknown[]) => {
        const fault = faultOf(name, method, args);
        if (fault) faults.add(fault);
        return own(...args)?.then(crossing);
      };
    function addListener(event: string) {
      const fault = faultOfListener(name, event);
      if (fault) faults.add(fault);
    }
    const methods = Object.entries<any>(members).flatMap(([key, own]) => (typeof own === 'function' ? [[key, watched(key, own)]] : []));
    const module = { addListener, removeListeners, ...Object.fromEntries(methods) };
    const constants = crossing(getConstants());
    // A generated module doesn't list its members, so they are on its prototype.
    return kind === 'generated' ? Object.create({ ...module, getConstants: () => constants }) : { ...module, ...constants };
  }

  const known: Record<string, Methods> = {
    ...toolkitModules(os, raise),
    NativeDOMCxx: { linkRootNode: () => ({}), measure: renderer.measure, measureInWindow: renderer.measureInWindow },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (run: Callback) => after(run, 0, { didTimeout: false, timeRemaining: () => 50 }),
      cancelIdleCallback: clearTimeout,
    },
  };
  const modules = new Map<string, Methods>();
  function findModule(name: string): Methods {
    if (name in NativeModules) return hostModule(name);
    const members = known[name] ?? {};
    const get = (_: unknown, key: string) => (key in members ? members[key] : key === 'getConstants' ? () => ({}) : async () => null);
    return new Proxy<Methods>(members, { get });
  }
  function moduleOf(name: unknown) {
    if (typeof name !== 'string' || isAbsent(name)) return null;
    if (!modules.has(name)) modules.set(name, findModule(name));
    return modules.get(name);
  }

  Object.assign(phone, {
    global: phone,
    // The animation package runs without native code if `jest` exists.
    jest: {},
    performance: { now: () => performance.now() },
    setTimeout: after,
    clearTimeout,
    setInterval: every,
    clearInterval,
    requestAnimationFrame: (run: Callback) => after(() => run(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    nativeLoggingHook(message: string, level: number) {
      if (level > 2) faults.add(message);
    },
    nativeFabricUIManager: renderer,
    nativeModuleProxy: new Proxy({}, { get: (_, name) => moduleOf(name) }),
    __turboModuleProxy: moduleOf,
    __nativeComponentRegistry__hasComponent: (name: string) => name !== 'DebuggingOverlay',
    RN$Bridgeless: true,
    RN$LegacyInterop_UIManager_getConstants: () => VIEWS,
    RN$registerCallableModule: (name: string, read: () => unknown) => void (callable[name] = read),
  });

  const emitHere = DeviceEventEmitter.emit;
  DeviceEventEmitter.emit = raise;
  vm.runInContext(readFileSync(bundle, 'utf8'), world, { filename: bundle });
  phone.RN$AppRegistry.runApplication(ROOT_COMPONENT, { rootTag: 1, initialProps: {} });

  return {
    ...screen,
    openLink: (url: string) => raise('url', { url }),
    stop() {
      isOn = false;
      intervals.forEach(clearInterval);
      DeviceEventEmitter.emit = emitHere;
    },
  };
}
