import { HostFont } from '#/bridges/host-contract';
import type { Os } from '../phone/device';
import type { Clock } from './clock';
import { createLayout } from './layout/layout';
import { movementOf } from './layout/placed-views';
import { contentOf, type Frame, isAbsent, isModal, isPicture, type Point, type Size, sourceOf, textOf, type View } from './layout/view';
import { loadPicture } from './pictures';
import { faultOf, hostViews } from './signatures';

/** The native side of the toolkit's renderer. Lays out its views, and records what a phone would refuse. */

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

const isSame = (one: Frame | undefined, other: Frame) =>
  one?.x === other.x && one.y === other.y && one.width === other.width && one.height === other.height;

interface ScreenOptions {
  os: Os;
  window: Size;
  clock: Clock;
  isPictureThere: (uri: string) => boolean;
}

export function createScreen({ os, window, clock, isPictureThere }: ScreenOptions) {
  const faults = new Set<string>();
  /** Names of the commands that views received. */
  const commands = new Set<string>();
  const layout = createLayout(window, os);
  let roots: View[] = [];
  let parents: Map<number, View | null> | null = null;
  let commits = 0;
  /** Views that the app has created or changed, or that were laid out anew, since they were last told about it. */
  const news = new Set<View>();
  let isTelling = false;
  let onCommand: (view: View, command: string) => void = () => {};
  let send: (owner: unknown, event: string, payload: object) => void;

  /** What views know or show, by their tag. */
  const told = new Map<number, Frame>();
  const animated = new Map<number, object>();
  const offsets = new Map<number, Point>();
  const pictures = new Map<number, string>();
  const openModals = new Set<number>();

  function check(view: View, given: object): View {
    for (const [name, value] of Object.entries(given)) {
      // The toolkit drops styles that it can't read from the view's properties.
      const isRead = value === undefined || name in view.props || WEB_ONLY.has(name);
      if (isRead && isKnownStyle(name, view.props[name] ?? null)) continue;
      faults.add(`The style "${name}" is refused: ${view.name} with ${JSON.stringify(given)}`);
    }
    const uri = sourceOf(view)?.uri;
    if (uri && !/^(https?|data):/.test(uri) && !isPictureThere(uri)) faults.add(`The picture ${uri} is missing`);
    if (isPicture(view) || isModal(view)) news.add(view);
    return view;
  }

  const create = (tag: number, name: string, _root: number, props: View['props'], owner: any): View =>
    check({ tag, name, props: props ?? {}, owner, children: [] }, flatten(owner?.pendingProps?.style));

  function change(view: View, props: object, children: View[]): View {
    // A value from an animation stays until the renderer sets the same property.
    const kept = Object.entries(animated.get(view.tag) ?? {}).filter(([name]) => !(name in props));
    if (kept.length > 0) animated.set(view.tag, Object.fromEntries(kept));
    else animated.delete(view.tag);
    const next = { ...view, props: { ...view.props, ...props, ...animated.get(view.tag) }, children };
    return check(next, view.name.startsWith('RCT') ? props : {});
  }

  /** Each view's parent, by the view's tag. */
  function parentsNow(): Map<number, View | null> {
    if (parents) return parents;
    const found = new Map<number, View | null>();
    const add = (views: View[], parent: View | null) => {
      for (const view of views) {
        found.set(view.tag, parent);
        add(view.children, view);
      }
    };
    add(roots, null);
    return (parents = found);
  }

  const find = (tag: number): View | undefined => {
    if (!parentsNow().has(tag)) return undefined;
    return (parentsNow().get(tag)?.children ?? roots).find(view => view.tag === tag);
  };

  const frameOf = (tag: number): Frame => layout.frames.get(tag) ?? { x: 0, y: 0, width: 0, height: 0 };

  function placeOf(tag: number): Frame {
    const place = { ...frameOf(tag) };
    for (let view = find(tag); view; view = parentsNow().get(view.tag) ?? undefined) {
      if (view.tag !== tag) {
        const { x, y } = frameOf(view.tag);
        const offset = offsets.get(view.tag) ?? { x: 0, y: 0 };
        place.x += x - offset.x;
        place.y += y - offset.y;
      }
      const move = movementOf(view, frameOf(view.tag));
      place.x += move.x;
      place.y += move.y;
    }
    return place;
  }

  function update(): void {
    for (const view of layout.update(roots)) news.add(view);
    if (!isTelling) clock.after(tellNews);
    isTelling = true;
  }

  function tellNews(): void {
    isTelling = false;
    const views = [...news].filter(({ tag }) => parentsNow().has(tag));
    news.clear();
    for (const view of views) {
      const { tag, owner, props } = view;
      const frame = layout.frames.get(tag);
      if (frame && props.onLayout && !isSame(told.get(tag), frame)) {
        told.set(tag, frame);
        send(owner, 'topLayout', { layout: frame, target: tag });
      }
      const offset = offsets.get(tag);
      const end = offset && endOf(view);
      // Phones scroll back if the contents get shorter.
      if (end && (offset.x > end.x || offset.y > end.y)) scroll(tag, offset);
      if (isPicture(view)) void showPicture(view);
      if (isModal(view)) tellModal(view);
    }
  }

  async function showPicture(view: View): Promise<void> {
    const { tag, owner } = view;
    // Android loads a transparent picture if it gets no address.
    const { uri = os === 'android' ? 'transparent' : '', width = 0, height = 0 } = sourceOf(view) ?? {};
    if (!uri || pictures.get(tag) === uri) return;
    pictures.set(tag, uri);
    send(owner, 'topLoadStart', { target: tag });
    const picture = /^https?:/.test(uri) ? await loadPicture(uri) : { width, height };
    if (picture) send(owner, 'topLoad', { source: { ...picture, uri }, target: tag });
    else {
      faults.add(`The picture ${uri} is missing`);
      send(owner, 'topError', { error: 'Failed to load', target: tag });
    }
    if (picture || os === 'ios') send(owner, 'topLoadEnd', { target: tag });
  }

  function tellModal({ owner, props, tag }: View): void {
    if (openModals.has(tag) === (props.visible !== false)) return;
    if (!openModals.delete(tag)) {
      openModals.add(tag);
      send(owner, 'topShow', { target: tag });
    } else if (os === 'ios') send(owner, 'topDismiss', { target: tag });
  }

  const contentSizeOf = (view: View): Size => {
    const content = contentOf(view);
    return content ? frameOf(content.tag) : { width: 0, height: 0 };
  };

  /** Returns how far a view can be scrolled. */
  function endOf(view: View): Point {
    const content = contentSizeOf(view);
    const { width, height } = frameOf(view.tag);
    return { x: Math.max(0, content.width - width), y: Math.max(0, content.height - height) };
  }

  /** Scrolls like a phone: not beyond the contents. */
  function scroll(tag: number, to: Point): void {
    const view = find(tag);
    if (!view) return;
    const { width, height } = frameOf(tag);
    const content = contentSizeOf(view);
    const end = endOf(view);
    const offset = { x: Math.max(0, Math.min(to.x, end.x)), y: Math.max(0, Math.min(to.y, end.y)) };
    offsets.set(tag, offset);
    const event = {
      contentOffset: offset,
      contentSize: { width: content.width, height: content.height },
      layoutMeasurement: { width, height },
      contentInset: { top: 0, bottom: 0, left: 0, right: 0 },
      zoomScale: 1,
      target: tag,
    };
    clock.after(() => {
      send(view.owner, 'topScroll', event);
      send(view.owner, 'topMomentumScrollEnd', event);
    });
  }

  /** Views that a user could see, screens below others included. */
  const shown = (views = roots): View[] => views.filter(view => !isAbsent(view)).flatMap(view => [view, ...shown(view.children)]);

  return {
    faults,
    commands,
    layout,
    offsets,
    roots: () => roots,
    shown,
    /** How often the app has changed its views. */
    commits: () => commits,
    texts: () => roots.map(textOf).join(''),
    scroll,
    listen: (listener: typeof onCommand) => void (onCommand = listener),
    send: ({ owner, tag }: View, event: string, payload: object = {}) => send(owner, event, { ...payload, target: tag }),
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
        parents = null;
        commits += 1;
        update();
      },
      registerEventHandler: (handler: typeof send) => void (send = handler),
      measure({ tag }: View, answer: (...frame: number[]) => void) {
        const { x, y, width, height } = frameOf(tag);
        const place = placeOf(tag);
        answer(x, y, width, height, place.x, place.y);
      },
      measureInWindow({ tag }: View, answer: (...frame: number[]) => void) {
        const { x, y, width, height } = placeOf(tag);
        answer(x, y, width, height);
      },
      measureLayout({ tag }: View, other: View, _fail: () => void, answer: (...frame: number[]) => void) {
        const { x, y, width, height } = placeOf(tag);
        const from = placeOf(other.tag);
        answer(x - from.x, y - from.y, width, height);
      },
      findShadowNodeByTag_DEPRECATED: find,
      dispatchCommand(view: View, command: string, args: unknown[]) {
        const { name, tag } = view;
        // Commands of the host's views arrive as numbers.
        const method = hostViews().find(view => view.name === name)?.commands[Number(command)] ?? command;
        commands.add(method);
        const fault = faultOf(name, method, args);
        if (fault) faults.add(fault);
        onCommand(find(tag) ?? view, method);
        if (method === 'scrollTo') scroll(tag, { x: Number(args[0]), y: Number(args[1]) });
        if (method === 'scrollToEnd') scroll(tag, { x: Infinity, y: Infinity });
      },
      /** Animations also change views in this way. */
      setNativeProps({ tag }: View, props: object) {
        const view = find(tag);
        if (!view) return;
        animated.set(tag, { ...animated.get(tag), ...props });
        view.props = { ...view.props, ...props };
        for (let around: View | null | undefined = view; around; around = parentsNow().get(around.tag)) layout.changeInPlace(around.tag);
        if (!Object.keys(props).every(name => /^(opacity|transform|zIndex|pointerEvents|.*color)$/i.test(name))) update();
      },
    },
  };
}
