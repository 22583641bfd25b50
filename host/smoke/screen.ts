import { HostFont } from '#/bridges/host-contract';
import { faultOf, hostViews } from './signatures';

/** The native side of the toolkit's renderer. Records what a phone would refuse, and lays out nothing. */

interface View {
  tag: number;
  name: string;
  props: Record<string, any>;
  /** The renderer's handle of the view, which receives its events. */
  owner: unknown;
  children: View[];
}

const FRAME = { x: 0, y: 0, width: 390, height: 844 };

const LENGTH = /width$|height$|^(margin|padding|top|left|right|bottom|start|end|inset|(row|column)?gap|flexBasis)/i;
const NUMBER = /^(border.*Width|lineHeight|fontSize|letterSpacing|opacity|zIndex|elevation|flexGrow|flexShrink)$/;

/** Styles that the navigators set for browsers, and that phones ignore. */
const WEB_ONLY = new Set(['visibility']);

function isKnownStyle(name: string, value: unknown): boolean {
  if (value === null) return true;
  if (typeof value === 'number') return Number.isFinite(value);
  if (NUMBER.test(name)) return false;
  if (LENGTH.test(name)) return /^(-?[\d.]+%|auto)$/.test(String(value));
  return name !== 'fontFamily' || Object.values<unknown>(HostFont).includes(value);
}

const flatten = (style: any): object => (Array.isArray(style) ? Object.assign({}, ...style.map(flatten)) : (style ?? {}));

export function createScreen(isPictureThere: (uri: string) => boolean) {
  const faults = new Set<string>();
  /** Names of the commands that views received. */
  const commands = new Set<string>();
  const measured = new WeakSet<object>();
  let roots: View[] = [];
  let send: (owner: unknown, event: string, payload: object) => void;

  function check(view: View, given: object): View {
    for (const [name, value] of Object.entries(given)) {
      // The toolkit drops styles that it can't read from the view's properties.
      const isRead = value === undefined || name in view.props || WEB_ONLY.has(name);
      if (isRead && isKnownStyle(name, view.props[name] ?? null)) continue;
      faults.add(`The style "${name}" is refused: ${view.name} with ${JSON.stringify(given)}`);
    }
    for (const { uri } of [view.props.source ?? view.props.src ?? []].flat()) {
      if (uri && !/^(https?|data):/.test(uri) && !isPictureThere(uri)) faults.add(`The picture ${uri} is missing`);
    }
    return view;
  }

  const create = (tag: number, name: string, _root: number, props: View['props'], owner: any): View =>
    check({ tag, name, props: props ?? {}, owner, children: [] }, flatten(owner?.pendingProps?.style));
  const change = (view: View, props: object, children: View[]): View =>
    check({ ...view, props: { ...view.props, ...props }, children }, view.name.startsWith('RCT') ? props : {});

  function* all(views = roots): Generator<View> {
    for (const view of views) {
      yield view;
      yield* all(view.children);
    }
  }

  const isHidden = ({ props }: View) => props.display === 'none';
  const textOf = (view: View): string => (isHidden(view) ? '' : (view.props.text ?? view.children.map(textOf).join('')));

  function tellLayouts() {
    for (const { owner, props, tag } of all()) {
      if (!props.onLayout || measured.has(owner as object)) continue;
      measured.add(owner as object);
      setTimeout(() => send(owner, 'topLayout', { layout: FRAME, target: tag }));
    }
  }

  return {
    faults,
    commands,
    texts: () => roots.map(textOf).join(''),
    all: () => [...all()],
    /** Presses the last button that shows the text. */
    press(text: string) {
      const button = [...all()].findLast(view => view.props.onClick && textOf(view).includes(text));
      if (!button) throw new Error(`No button shows "${text}"`);
      send(button.owner, 'topClick', { target: button.tag });
    },
    renderer: {
      createNode: create,
      cloneNode: (view: View) => change(view, {}, view.children),
      cloneNodeWithNewChildren: (view: View) => change(view, {}, []),
      cloneNodeWithNewProps: (view: View, props: object) => change(view, props, view.children),
      cloneNodeWithNewChildrenAndProps: (view: View, props: object) => change(view, props, []),
      createChildSet: (): View[] => [],
      appendChild: (parent: View, child: View) => void parent.children.push(child),
      appendChildToSet: (set: View[], child: View) => void set.push(child),
      completeRoot(_root: number, set: View[]) {
        roots = set;
        tellLayouts();
      },
      registerEventHandler: (handler: typeof send) => void (send = handler),
      measure: (_view: View, answer: (...frame: number[]) => void) => answer(0, 0, FRAME.width, FRAME.height, 0, 0),
      measureInWindow: (_view: View, answer: (...frame: number[]) => void) => answer(0, 0, FRAME.width, FRAME.height),
      findShadowNodeByTag_DEPRECATED: (tag: number) => [...all()].find(view => view.tag === tag),
      dispatchCommand({ name }: View, command: string, args: unknown[]) {
        // Commands of the host's views arrive as numbers.
        const method = hostViews().find(view => view.name === name)?.commands[Number(command)] ?? command;
        commands.add(method);
        const fault = faultOf(name, method, args);
        if (fault) faults.add(fault);
      },
      setNativeProps() {},
    },
  };
}
