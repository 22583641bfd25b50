import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import vm from 'node:vm';
import { DeviceEventEmitter } from 'react-native-web';
import type { RouteName } from '#/base/route-names';
import { ROOT_COMPONENT } from '#/bridges/host-contract';
import { NativeModules } from '../native/modules';
import { type Os, windowInfo } from '../phone/device';
import type { Build } from './build.mjs';
import { createClock } from './clock';
import { createKeyboard } from './keyboard';
import { hiddenIn, look } from './layout/look';
import { isDownward, isField, textOf } from './layout/view';
import { createScreen } from './screen';
import { faultOf, faultOfListener, hostViews } from './signatures';
import { isWaitingForStore } from './store';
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

/** Returns the bundle's pictures. Android finds them by their names, iOS by their paths beside the bundle. */
export function picturesOf(os: Os, { folder }: Build): Map<string, string> {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' });
  return new Map(files.map(file => [os === 'ios' ? `file:///${file}` : path.parse(file).name, path.join(folder, file)]));
}

/**
 * Runs the bundle on a phone without a display, which provides everything beyond the language itself. The host's
 * modules are those of the stand-in phone: on Android old-style ones, with their constants as properties, and on iOS those
 * of the toolkit's code generator, with `getConstants`.
 */
export function startPhone(os: Os, build: Build) {
  const clock = createClock(isWaitingForStore);
  const { width, height, insets } = windowInfo();
  const window = { width, height };
  const pictures = picturesOf(os, build);
  const screen = createScreen({ os, clock, window, isPictureThere: uri => pictures.has(uri) });
  const { faults, renderer } = screen;

  const world = vm.createContext({});
  const keyboard = createKeyboard({ os, window, clock, send: screen.send, raise: (event, payload) => raise(event, payload) });
  screen.listen((view, command) => {
    if (command === 'focus') keyboard.focus(view);
    if (command === 'blur') keyboard.blur();
  });

  const globals = vm.runInContext('globalThis', world);
  const callable: Record<string, () => any> = {};
  let isOn = true;

  /** Copies a value into the bundle's context, as plain data. */
  const crossing = (value: unknown) => (value === undefined ? undefined : globals.JSON.parse(JSON.stringify(value)));
  const raise = (event: string, payload?: unknown) => isOn && callable.RCTDeviceEventEmitter!().emit(event, crossing(payload));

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
    return os === 'ios' ? Object.create({ ...module, getConstants: () => constants }) : { ...module, ...constants };
  }

  const known: Record<string, Methods> = {
    ...toolkitModules(os, clock, raise),
    NativeDOMCxx: { ...renderer, linkRootNode: () => ({}) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (run: Callback) => clock.after(run, 0, { didTimeout: false, timeRemaining: () => 50 }),
      cancelIdleCallback: clock.clear,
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

  /** Returns what a module of the bundle exports. */
  function exportsOf(file: string): any {
    const modules: { verboseName?: string; publicModule: any }[] = [...globals.__r.getModules().values()];
    return modules.find(({ verboseName }) => verboseName?.endsWith(file))!.publicModule.exports;
  }
  const navigation = () => exportsOf('src/store/late-answers.ts').appNavigation;

  Object.assign(globals, {
    global: globals,
    // The animation package runs without native code if `jest` exists.
    jest: {},
    performance: { now: clock.now },
    setTimeout: clock.after,
    clearTimeout: clock.clear,
    setInterval: clock.every,
    clearInterval: clock.clear,
    requestAnimationFrame: (run: Callback) => clock.after(() => run(clock.now()), 16),
    cancelAnimationFrame: clock.clear,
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

  globals.Date.now = clock.now;
  const emitHere = DeviceEventEmitter.emit;
  DeviceEventEmitter.emit = raise;
  vm.runInContext(readFileSync(build.bundle, 'utf8'), world, { filename: build.bundle });
  // The toolkit's notes for developers would lie over the app.
  exportsOf('Libraries/LogBox/LogBox.js').default.ignoreAllLogs();
  globals.RN$AppRegistry.runApplication(ROOT_COMPONENT, { rootTag: 1, initialProps: {} });

  const phone = {
    ...screen,
    os,
    clock,
    look: () =>
      look({
        os,
        window,
        buttons: os === 'android' ? insets.bottom : 0,
        keyboard: keyboard.look(),
        layout: screen.layout,
        offsets: screen.offsets,
        views: screen.roots(),
      }),
    /** The screen in front. */
    route: (): string | undefined => navigation().getCurrentRoute()?.name,
    open: (route: RouteName) => exportsOf('src/context/navigate.ts').push(navigation(), route),
    openLink: (url: string) => raise('url', { url }),
    /**
     * Presses the last button with exactly this text or label, or else one that begins with the text or contains it.
     * Scrolls down to find it.
     */
    async press(text: string): Promise<void> {
      const buttons = screen.shown().filter(view => view.props.onClick);
      const button =
        buttons.findLast(view => textOf(view) === text || view.props.accessibilityLabel === text) ??
        buttons.findLast(view => textOf(view).startsWith(text)) ??
        buttons.findLast(view => textOf(view).includes(text));
      if (button) return screen.send(button, 'topClick');
      if (!phone.scrollOn()) throw new Error(`No button shows "${text}"`);
      await phone.rest();
      return phone.press(text);
    },
    /** Touches the last text field in front, and writes into it. */
    async write(text: string): Promise<void> {
      const field = screen.shown().findLast(isField);
      if (!field) throw new Error('There is no text field');
      keyboard.focus(field);
      await phone.rest();
      screen.send(field, 'topChange', { text, eventCount: 1 });
    },
    /** Scrolls the large list in front, by less than its height. Returns `false` if there is none, or at its end. */
    scrollOn(): boolean {
      const { placed } = phone.look();
      const isHidden = hiddenIn(placed, window);
      const list = placed.findLast(
        item => isDownward(item.view) && item.visible.width * item.visible.height > (width * height) / 4 && !isHidden(item),
      );
      if (!list) return false;
      const before = screen.offsets.get(list.view.tag)?.y ?? 0;
      screen.scroll(list.view.tag, { x: 0, y: before + list.visible.height * 0.8 });
      return screen.offsets.get(list.view.tag)!.y > before + 1;
    },
    /** Lets time pass until the app has stopped changing its views. */
    async rest() {
      for (let before = -1, turns = 0; before !== screen.commits() && turns < 20; turns += 1) {
        before = screen.commits();
        if (keyboard.look()) keyboard.follow(screen.shown());
        await clock.pass(500);
      }
    },
    stop() {
      isOn = false;
      clock.stop();
      DeviceEventEmitter.emit = emitHere;
    },
  };
  return phone;
}

export type Phone = ReturnType<typeof startPhone>;
