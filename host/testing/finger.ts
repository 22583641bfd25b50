import { cdp } from 'vitest/browser';

interface Point {
  x: number;
  y: number;
}

/** Converts a point in the test's frame, which may be scaled, to one on the browser's page. */
export function onBrowserPage({ x, y }: Point): Point {
  const frame = window.frameElement?.getBoundingClientRect();
  if (!frame) return { x, y };
  const scale = frame.width / window.innerWidth;
  return { x: frame.x + x * scale, y: frame.y + y * scale };
}

/** Until the browser answers a first command, touch events may arrive out of order. */
let listening: Promise<unknown> | undefined;

const send = (type: 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel', points: Point[]) =>
  cdp().send('Input.dispatchTouchEvent', { type, touchPoints: points.map(onBrowserPage) });

export const centre = (element: Element): Point => {
  const { x, y, width, height } = element.getBoundingClientRect();
  return { x: x + width / 2, y: y + height / 2 };
};

/** Sends real touches, which the browser turns into scrolls, taps and clicks. */
export const finger = {
  down: (point: Point) => send('touchStart', [point]),
  move: (point: Point) => send('touchMove', [point]),
  up: () => send('touchEnd', []),
  /** Cancels the touch, as a phone does for a call or a gesture of its own. */
  cancel: () => send('touchCancel', []),
  /** Moves the finger in a line, one step per frame, and keeps it down. A rest removes the momentum. */
  async drag(from: Point, by: Partial<Point>, restMs = 0) {
    await finger.down(from);
    for (let step = 1; step <= 8; step += 1) {
      await finger.move({ x: from.x + ((by.x ?? 0) * step) / 8, y: from.y + ((by.y ?? 0) * step) / 8 });
      await new Promise(requestAnimationFrame);
    }
    if (restMs) await new Promise(resolve => setTimeout(resolve, restMs));
  },
  /** Sends touch and release at once: on a busy page the touch could last half a second, which makes no click. */
  async tap(target: Element) {
    await (listening ??= cdp().send('Browser.getVersion'));
    await Promise.all([finger.down(centre(target)), finger.up()]);
  },
};
