import { cdp } from 'vitest/browser';

interface Point {
  x: number;
  y: number;
}

/** The test's page is a frame of the browser's page, which may show it scaled. */
export function onBrowserPage({ x, y }: Point): Point {
  const frame = window.frameElement?.getBoundingClientRect();
  if (!frame) return { x, y };
  const scale = frame.width / window.innerWidth;
  return { x: frame.x + x * scale, y: frame.y + y * scale };
}

/** Until the browser listens, what is sent may overtake itself. */
let listening: Promise<unknown> | undefined;

const send = (type: 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel', points: Point[]) =>
  cdp().send('Input.dispatchTouchEvent', { type, touchPoints: points.map(onBrowserPage) });

export const centre = (element: Element): Point => {
  const { x, y, width, height } = element.getBoundingClientRect();
  return { x: x + width / 2, y: y + height / 2 };
};

/** A real finger on the screen: the browser makes scrolls, taps and clicks of its touches, as it does for a user. */
export const finger = {
  down: (point: Point) => send('touchStart', [point]),
  move: (point: Point) => send('touchMove', [point]),
  up: () => send('touchEnd', []),
  /** The phone takes the touch away, for a call or a gesture of its own. */
  cancel: () => send('touchCancel', []),
  /** Draws a line and stays down, one move a frame as a screen reports them. Resting leaves no momentum. */
  async drag(from: Point, by: Partial<Point>, restMs = 0) {
    await finger.down(from);
    for (let step = 1; step <= 8; step += 1) {
      await finger.move({ x: from.x + ((by.x ?? 0) * step) / 8, y: from.y + ((by.y ?? 0) * step) / 8 });
      await new Promise(requestAnimationFrame);
    }
    if (restMs) await new Promise(resolve => setTimeout(resolve, restMs));
  },
  /** Up again at once, whatever the page is busy with: the browser makes no click of a touch that lasts half a second. */
  async tap(target: Element) {
    await (listening ??= cdp().send('Browser.getVersion'));
    await Promise.all([finger.down(centre(target)), finger.up()]);
  },
};
