import { createElement, useMemo, type ComponentType, type Ref } from 'react';
import { UIManager as WebUIManager, View } from 'react-native-web';
import { nativeCalls } from '../native/modules';

type Commands = Record<string, (args: unknown[]) => void>;

const components: Record<string, ComponentType<any>> = {};
const commands: Record<string, Commands> = {};
/** Which of the phone's views a node on the page is. */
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

/** The phone's own view of that name; one that it doesn't have is an empty one. */
export function requireNativeComponent(name: string): ComponentType<any> {
  function Native({ ref = null, ...props }: { ref?: Ref<Element> }) {
    // The compiler takes a ref that is handed on for one that is read.
    'use no memo';
    return createElement(components[name] ?? View, { ...props, ref: useMemo(() => attach(name, ref), [ref]) });
  }
  Native.displayName = name;
  return Native;
}
export const codegenNativeComponent = requireNativeComponent;

export const codegenNativeCommands = ({ supportedCommands }: { supportedCommands: readonly string[] }) =>
  Object.fromEntries(
    supportedCommands.map(name => [name, (view: Element, ...args: unknown[]) => UIManager.dispatchViewManagerCommand(view, name, args)]),
  );

/** What a command is sent to: here, the view's own node. */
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
