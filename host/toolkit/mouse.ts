/**
 * Makes the mouse act like a finger: it sends touch events and scrolls by dragging, and a drag doesn't click. Touch
 * events report what a phone's do.
 */

/** Adds the finger's position to the touch event itself, as on a phone. */
function describeTouches(): void {
  const first = (event: TouchEvent) => event.changedTouches[0];
  const place = (event: TouchEvent) => (event.target as Element).getBoundingClientRect();
  const fields: Record<string, (event: TouchEvent) => unknown> = {
    pageX: event => first(event)?.pageX,
    pageY: event => first(event)?.pageY,
    identifier: event => first(event)?.identifier,
    locationX: event => (first(event)?.clientX ?? 0) - place(event).left,
    locationY: event => (first(event)?.clientY ?? 0) - place(event).top,
    timestamp: event => event.timeStamp,
  };
  for (const [name, read] of Object.entries(fields)) {
    Object.defineProperty(TouchEvent.prototype, name, {
      configurable: true,
      get(this: TouchEvent) {
        return read(this);
      },
    });
  }
}

/** Distance that a finger moves before scrolling starts, in pixels. */
export const SLOP = 10;
const MOMENTUM_MS = 200;

interface Drag {
  target: Element;
  startX: number;
  startY: number;
  x: number;
  y: number;
  time: number;
  speedX: number;
  speedY: number;
  scroller: HTMLElement | null;
  isDecided: boolean;
}

let drag: Drag | null = null;

function send(type: string, { target, x, y }: Drag): void {
  const touch = new Touch({ identifier: 0, target, clientX: x, clientY: y, pageX: x + scrollX, pageY: y + scrollY });
  const touches = type === 'touchend' ? [] : [touch];
  target.dispatchEvent(
    new TouchEvent(type, { bubbles: true, cancelable: true, composed: true, touches, targetTouches: touches, changedTouches: [touch] }),
  );
}

/** Returns the element that a drag in this direction scrolls, if `touch-action` allows it. */
export function scrollerOf(target: Element, isHorizontal: boolean): HTMLElement | null {
  const allowed = isHorizontal ? /auto|manipulation|pan-x/ : /auto|manipulation|pan-y/;
  for (let node: Element | null = target; node instanceof Element; node = node.parentElement) {
    const style = getComputedStyle(node);
    if (!allowed.test(style.touchAction)) return null;
    const overflow = isHorizontal ? style.overflowX : style.overflowY;
    const hasRoom = isHorizontal ? node.scrollWidth > node.clientWidth : node.scrollHeight > node.clientHeight;
    if (hasRoom && /auto|scroll/.test(overflow)) return node as HTMLElement;
  }
  return null;
}

/** Reports a touch as cancelled once a pan gesture has taken it, as on a phone. A browser would report how it ends. */
function cancelPannedTouches(): void {
  let start: Touch | undefined;
  let isTaken = false;
  const listen = (type: 'touchstart' | 'touchmove' | 'touchend', handle: (event: TouchEvent, touch: Touch) => void) =>
    window.addEventListener(type, event => handle(event, event.changedTouches[0]!), { capture: true, passive: true });

  listen('touchstart', (_, touch) => {
    start = touch;
    isTaken = false;
  });
  listen('touchmove', ({ target }, touch) => {
    if (!start || !(target instanceof Element)) return;
    const farX = Math.abs(touch.clientX - start.clientX);
    const farY = Math.abs(touch.clientY - start.clientY);
    if (Math.max(farX, farY) <= SLOP) return;
    start = undefined;
    // Pan gestures mark their elements by `touch-action`.
    isTaken = farX > farY && target.closest('[style*="touch-action: pan-y"]') !== null && !scrollerOf(target, true);
    if (isTaken) target.dispatchEvent(new TouchEvent('touchcancel', { bubbles: true, composed: true, changedTouches: [touch] }));
  });
  for (const type of ['touchmove', 'touchend'] as const) listen(type, event => isTaken && event.stopImmediatePropagation());
}

function begin(event: MouseEvent): void {
  if (event.button !== 0 || !(event.target instanceof Element)) return;
  const { target, clientX: x, clientY: y, timeStamp: time } = event;
  drag = { target, startX: x, startY: y, x, y, time, speedX: 0, speedY: 0, scroller: null, isDecided: false };
  send('touchstart', drag);
}

function move(event: MouseEvent): void {
  if (!drag) return;
  const { clientX: x, clientY: y, timeStamp } = event;
  const span = Math.max(timeStamp - drag.time, 1);
  const byX = x - drag.x;
  const byY = y - drag.y;
  Object.assign(drag, { x, y, time: timeStamp, speedX: byX / span, speedY: byY / span });
  send('touchmove', drag);
  const farX = Math.abs(x - drag.startX);
  const farY = Math.abs(y - drag.startY);
  if (!drag.isDecided && Math.max(farX, farY) > SLOP) {
    drag.isDecided = true;
    drag.scroller = scrollerOf(drag.target, farX > farY);
    if (drag.scroller) {
      drag.scroller.style.scrollSnapType = 'none';
      // Scrolling cancels gestures, as it does with a finger.
      drag.target.dispatchEvent(new PointerEvent('pointercancel', { bubbles: true, pointerId: 1, pointerType: 'mouse' }));
    }
  }
  drag.scroller?.scrollBy(-byX, -byY);
}

function end(): void {
  if (!drag) return;
  const { scroller, speedX, speedY } = drag;
  send('touchend', drag);
  drag = null;
  if (!scroller) return;
  scroller.style.scrollSnapType = '';
  scroller.scrollBy({ left: -speedX * MOMENTUM_MS, top: -speedY * MOMENTUM_MS, behavior: 'smooth' });
  // Browsers end a drag within one element with a click, which is ignored.
  const swallow = (event: Event) => event.stopImmediatePropagation();
  window.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }), 0);
}

/** Lets the mouse wheel scroll a list that lies under a transparent touch area. */
function turnWheel({ target, clientX, clientY, deltaY }: WheelEvent): void {
  if (!(target instanceof Element) || getComputedStyle(target).touchAction !== 'none') return;
  for (const element of document.elementsFromPoint(clientX, clientY)) {
    const scroller = scrollerOf(element, false);
    // The browser itself scrolls a list that contains the target.
    if (scroller) return scroller.contains(target) ? undefined : scroller.scrollBy(0, deltaY);
    if (getComputedStyle(element).backgroundColor !== 'rgba(0, 0, 0, 0)') return;
  }
}

const FIELDS = 'input, textarea, select, [contenteditable="true"]';
const isForMouse = (target: EventTarget | null) => target instanceof Element && target.closest(FIELDS) !== null;

/** Browsers follow up a real touch with mouse events. */
const isEcho = (event: MouseEvent) =>
  (event as MouseEvent & { sourceCapabilities?: { firesTouchEvents: boolean } }).sourceCapabilities?.firesTouchEvents === true;

/** Handles mouse events instead of all other listeners. */
const instead = (handle: (event: MouseEvent) => void) => (event: MouseEvent) => {
  if (!event.isTrusted || isEcho(event) || (!drag && isForMouse(event.target))) return;
  handle(event);
  event.stopImmediatePropagation();
};

/** On a phone, pressing something else keeps the keyboard open, unless the app hides it. */
const keepKeyboard = (event: MouseEvent) => {
  if (isForMouse(document.activeElement) && !isForMouse(event.target)) event.preventDefault();
};

if (typeof window !== 'undefined') {
  describeTouches();
  cancelPannedTouches();
  window.addEventListener('mousedown', keepKeyboard, { capture: true });
  window.addEventListener('mousedown', instead(begin), { capture: true });
  window.addEventListener('mousemove', instead(move), { capture: true });
  window.addEventListener('mouseup', instead(end), { capture: true });
  window.addEventListener('wheel', turnWheel, { passive: true });
  window.addEventListener('dragstart', event => event.preventDefault());
}
