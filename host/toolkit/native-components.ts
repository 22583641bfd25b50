import { createElement, useMemo, type ComponentType, type Ref } from 'react';
import { UIManager as WebUIManager, View } from 'react-native-web';
import { nativeCalls } from '../native/modules';

type Commands = Record<string, (args: unknown[]) => void>;

const components: Record<string, ComponentType<any>> = {};
const commands: Record<string, Commands> = {};
/** Names of the native components that the page's elements stand for. */
const kinds = new WeakMap<Element, string>();

export function defineComponent(name: string, component: ComponentType<any>, itsCommands: Commands = {}): void {
  components[name] = component;
  commands[name] = itsCommands;
}

function attach(name: string, ref: Ref<Element>) {
  return (node: Element | null) => {
    if (node) kinds.set(node, name);
    if (typeof ref === 'function') ref(node);
    else if (ref) ref.current = node;
  };
}

/** Returns the stand-in for a native component, or an empty view if there is none. */
export function requireNativeComponent(name: string): ComponentType<any> {
  function Native({ ref = null, ...props }: { ref?: Ref<Element> }) {
    // The compiler mistakes passing the ref on for reading it.
    'use no memo';
    return createElement(components[name] ?? View, { ...props, ref: useMemo(() => attach(name, ref), [ref]) });
  }
  Native.displayName = name;
  return Native;
}

/** Native commands are sent to the view's own element, so no other handle is needed. */
export const findNodeHandle = (view: Element | null) => view;

export const UIManager = {
  ...WebUIManager,
  getViewManagerConfig: (name: string) =>
    name in components ? { Commands: Object.fromEntries(Object.keys(commands[name]!).map(command => [command, command])) } : null,
  hasViewManagerConfig: (name: string) => name in components,
  dispatchViewManagerCommand(node: Element, command: string | number, args: unknown[] = []) {
    const name = kinds.get(node) ?? 'UIManager';
    nativeCalls.add({ module: name, method: String(command), args });
    commands[name]?.[command]?.(args);
  },
};
