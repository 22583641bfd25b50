import {
  createElement,
  useCallback,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  type ReactElement,
  type Ref,
  type RefObject,
} from 'react';
import { ScrollView as WebScrollView, VirtualizedList } from 'react-native-web';
import { device } from '../phone/device';
import { Keyboard } from './keyboard';
import { scrollerOf, SLOP } from './mouse';
import { RefreshControl } from './refresh-control';
import './scroll-view.css';

type ScrollEvent = { nativeEvent: ReturnType<typeof describe> };
type Handler = (event: ScrollEvent) => void;

interface Props {
  horizontal?: boolean | null;
  keyboardDismissMode?: 'none' | 'on-drag' | 'interactive';
  onScroll?: Handler;
  onScrollBeginDrag?: Handler;
  onScrollEndDrag?: Handler;
  onMomentumScrollBegin?: Handler;
  onMomentumScrollEnd?: Handler;
  scrollEventThrottle?: number;
  maintainVisibleContentPosition?: { minIndexForVisible: number } | null;
  ref?: Ref<HTMLElement | null>;
}

const describe = (node: HTMLElement) => ({
  contentOffset: { x: node.scrollLeft, y: node.scrollTop },
  contentSize: { width: node.scrollWidth, height: node.scrollHeight },
  contentInset: { top: 0, bottom: 0, left: 0, right: 0 },
  layoutMeasurement: { width: node.offsetWidth, height: node.offsetHeight },
  zoomScale: 1,
});

/** Time without scroll events after which scrolling has ended. */
const STILL_MS = 100;

/** Calls the drag and momentum callbacks: unlike a phone, a browser doesn't report whether a finger scrolls. */
function watchDrags(node: HTMLElement, handlers: () => Props): () => void {
  let isTouched = false;
  let isDragged = false;
  let start: Touch | undefined;
  let loose = 0;
  let wait: ReturnType<typeof setTimeout> | undefined;
  const tell = (name: 'onScrollBeginDrag' | 'onScrollEndDrag' | 'onMomentumScrollBegin' | 'onMomentumScrollEnd') =>
    handlers()[name]?.({ nativeEvent: describe(node) });

  const dragged = () => {
    if (isDragged) return;
    isDragged = true;
    if (handlers().keyboardDismissMode === 'on-drag') Keyboard.dismiss();
    tell('onScrollBeginDrag');
  };
  const rest = () => {
    // A single scroll event is a jump by code, which has no momentum.
    if (loose > 1) tell('onMomentumScrollEnd');
    loose = 0;
  };
  const scrolled = (event: Event) => {
    if (event.target !== node) return;
    // Browsers also scroll a vertical list sideways to reveal an element. Only that is undone, since any write ends a
    // smooth scroll.
    if (!handlers().horizontal && node.scrollLeft !== 0) node.scrollLeft = 0;
    if (isTouched) return dragged();
    loose += 1;
    if (loose === 2) tell('onMomentumScrollBegin');
    clearTimeout(wait);
    wait = setTimeout(rest, STILL_MS);
  };
  const touched = (event: TouchEvent) => {
    isTouched = true;
    isDragged = false;
    start = event.changedTouches[0];
  };
  // A drag at the end of a view counts too, although nothing scrolls.
  const moved = (event: TouchEvent) => {
    const touch = event.changedTouches[0];
    if (!start || !touch) return;
    const farX = Math.abs(touch.clientX - start.clientX);
    const farY = Math.abs(touch.clientY - start.clientY);
    if (Math.max(farX, farY) <= SLOP) return;
    start = undefined;
    if (scrollerOf(event.target as Element, farX > farY) === node) dragged();
  };
  const released = (event: TouchEvent) => {
    if (event.touches.length > 0) return;
    isTouched = false;
    if (isDragged) tell('onScrollEndDrag');
    isDragged = false;
  };

  const listening = new AbortController();
  const options = { passive: true, signal: listening.signal };
  node.addEventListener('scroll', scrolled, options);
  node.addEventListener('touchstart', touched, options);
  node.addEventListener('touchmove', moved, options);
  node.addEventListener('touchend', released, options);
  node.addEventListener('touchcancel', released, options);
  return () => {
    clearTimeout(wait);
    listening.abort();
  };
}

/**
 * Keeps the visible content in place when items are added above it. Browsers do this themselves, except at the very
 * start of a view.
 */
function useHoldAtStart(scroller: RefObject<HTMLElement | null>, firstHeld: number | undefined) {
  const first = useRef<{ node: HTMLElement; top: number }>(undefined);
  useLayoutEffect(() => {
    const view = scroller.current;
    if (firstHeld === undefined || !view) return;
    const held = first.current;
    if (view.scrollTop === 0 && held?.node.isConnected && held.node.previousElementSibling)
      view.scroll({ top: held.node.offsetTop - held.top, behavior: 'instant' });
    const node = view.firstElementChild?.children[firstHeld] as HTMLElement | undefined;
    first.current = node ? { node, top: node.offsetTop } : undefined;
  });
}

type ScrollTo = (to: { x?: number; y?: number; animated?: boolean }) => void;

/**
 * Android scrolls before it lays out what was rendered with the command, so the view can't pass the old end of its
 * content. Returns a function that gives a mounted scroll view this limit.
 */
function useOldEnd(scroller: RefObject<HTMLElement | null>): (node: HTMLElement) => void {
  const end = useRef(Infinity);
  const limit = useRef(Infinity);
  useLayoutEffect(() => {
    limit.current = device().os === 'android' ? end.current : Infinity;
    requestAnimationFrame(() => {
      limit.current = Infinity;
      if (scroller.current) end.current = scroller.current.scrollHeight - scroller.current.clientHeight;
    });
  });
  return useCallback(node => {
    const mounted = node as unknown as { scrollTo: ScrollTo };
    const { scrollTo } = mounted;
    mounted.scrollTo = to => scrollTo({ ...to, y: Math.min(to.y ?? 0, limit.current) });
  }, []);
}

export function ScrollView({ ref, scrollEventThrottle, maintainVisibleContentPosition, ...props }: Props) {
  const node = useRef<HTMLElement | null>(null);
  const latest = useRef<Props>(props);
  useHoldAtStart(node, maintainVisibleContentPosition?.minIndexForVisible);
  const limit = useOldEnd(node);
  useLayoutEffect(() => {
    latest.current = props;
  });
  useImperativeHandle(ref, () => node.current!, []);
  const attach = useCallback(
    (mounted: HTMLElement | null) => {
      node.current = mounted;
      if (!mounted) return;
      limit(mounted);
      return watchDrags(mounted, () => latest.current);
    },
    [limit],
  );
  // The last scroll event comes late: after unmounting, it would report offset 0.
  const onScroll = (event: ScrollEvent) => node.current && latest.current.onScroll?.(event);
  // A phone reports every scrolled frame, a browser only with a throttle above 0. The toolkit's own dismiss mode hides
  // the keyboard on any scroll, even one caused by focusing a field.
  return (
    <WebScrollView
      {...props}
      dataSet={props.horizontal ? { sidewaysOn: device().os } : undefined}
      keyboardDismissMode="none"
      onScroll={onScroll}
      scrollEventThrottle={scrollEventThrottle || 1}
      ref={attach}
    />
  );
}

interface ListProps extends Props {
  onRefresh?: () => void;
  refreshing?: boolean;
  progressViewOffset?: number;
  refreshControl?: ReactElement;
}

type RenderScroll = (props: ListProps) => ReactElement;
interface List {
  renderOwnScroll: RenderScroll;
  _isNestedWithSameOrientation(): boolean;
}

// Each new list sets a function that renders its scroll view. This accessor replaces it.
Object.defineProperty(VirtualizedList.prototype, '_defaultRenderScrollComponent', {
  configurable: true,
  set(this: List, own: RenderScroll) {
    this.renderOwnScroll = own;
  },
  get(this: List): RenderScroll {
    if (this._isNestedWithSameOrientation()) return this.renderOwnScroll;
    return props => {
      const { refreshing, onRefresh, progressViewOffset, refreshControl } = props;
      const refresh = refreshControl ?? (onRefresh && createElement(RefreshControl, { refreshing, onRefresh, progressViewOffset }));
      return createElement(ScrollView, { ...props, refreshControl: refresh } as Props);
    };
  },
});
