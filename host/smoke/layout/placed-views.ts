import { clips, type NativeView } from './native-views';
import { type Frame, isModal, isScrolling, type Point, type Size, type View } from './view';

/** Where the native views are in the window. */

export interface PlacedView {
  view: View;
  /** Its place among all views in drawing order. */
  order: number;
  /** The native views around it in its window, the outermost first. */
  path: PlacedView[];
  /** The native views inside it, in drawing order. */
  children: PlacedView[];
  /** Without rotation. */
  rect: Frame;
  /** How far its own transform has moved it. */
  shift: Point;
  /** What is left of the frame after all views around it have clipped it. */
  visible: Frame;
  opacity: number;
}

/** How far views are scrolled, by their tag. */
export type Offsets = ReadonlyMap<number, Point>;

export function intersect(one: Frame, other: Frame): Frame {
  const x = Math.max(one.x, other.x);
  const y = Math.max(one.y, other.y);
  return {
    x,
    y,
    width: Math.max(0, Math.min(one.x + one.width, other.x + other.width) - x),
    height: Math.max(0, Math.min(one.y + one.height, other.y + other.height) - y),
  };
}

export const isEmpty = ({ width, height }: Frame) => width < 0.5 || height < 0.5;

export const contains = ({ x, y, width, height }: Frame, point: Point) =>
  point.x >= x && point.x < x + width && point.y >= y && point.y < y + height;

const lengthOf = (value: unknown, whole: number) =>
  typeof value === 'string' && value.endsWith('%') ? (Number.parseFloat(value) / 100) * whole : Number(value) || 0;

/** The shift and scale of a transform around the view's centre. */
export function movementOf({ props }: View, { width, height }: Frame) {
  const move = { x: 0, y: 0, scaleX: 1, scaleY: 1 };
  if (!Array.isArray(props.transform)) return move;
  for (const [kind, value] of props.transform.flatMap(step => Object.entries<any>(step))) {
    const [x, y] = { translateX: [value, 0], translateY: [0, value], translate: value }[kind as string] ?? [0, 0];
    move.x += lengthOf(x, width) * move.scaleX;
    move.y += lengthOf(y, height) * move.scaleY;
    if (kind === 'scale' || kind === 'scaleX') move.scaleX *= value;
    if (kind === 'scale' || kind === 'scaleY') move.scaleY *= value;
  }
  return move;
}

/** Returns all native views in drawing order. */
export function placeViews(roots: readonly NativeView[], offsets: Offsets, size: Size): PlacedView[] {
  const window = { x: 0, y: 0, ...size };
  const placed: PlacedView[] = [];

  function visit(native: NativeView, path: PlacedView[], origin: ReturnType<typeof movementOf>, clip: Frame, opacity: number): PlacedView {
    const { view, frame } = native;
    const move = movementOf(view, frame);
    const scaleX = origin.scaleX * move.scaleX;
    const scaleY = origin.scaleY * move.scaleY;
    const rect = {
      x: origin.x + (frame.x + move.x + (frame.width * (1 - move.scaleX)) / 2) * origin.scaleX,
      y: origin.y + (frame.y + move.y + (frame.height * (1 - move.scaleY)) / 2) * origin.scaleY,
      width: frame.width * scaleX,
      height: frame.height * scaleY,
    };
    // A modal has a window of its own.
    const area = isModal(view) ? window : clip;
    const self: PlacedView = {
      view,
      order: placed.length,
      path,
      children: [],
      rect,
      shift: move,
      visible: intersect(rect, area),
      opacity: opacity * (view.props.opacity ?? 1),
    };
    placed.push(self);
    const offset = (isScrolling(view) && offsets.get(view.tag)) || { x: 0, y: 0 };
    const inner = { x: rect.x - offset.x * scaleX, y: rect.y - offset.y * scaleY, scaleX, scaleY };
    const innerClip = clips(view) ? intersect(area, rect) : area;
    const around = isModal(view) ? [self] : [...path, self];
    self.children = native.children.map(child => visit(child, around, inner, innerClip, self.opacity));
    return self;
  }

  for (const root of roots) visit(root, [], { x: 0, y: 0, scaleX: 1, scaleY: 1 }, window, 1);
  return placed;
}
