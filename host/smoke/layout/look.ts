import type { Os } from '../../phone/device';
import type { Keyboard } from '../keyboard';
import type { Layout } from './layout';
import { alphaOf, type NativeView, nativeViews } from './native-views';
import { intersect, isEmpty, type Offsets, type PlacedView, placeViews } from './placed-views';
import { type Frame, isModal, isText, type Size, type View } from './view';

/** What a phone shows at a moment. */
export interface Look {
  os: Os;
  window: Size;
  /** Height of Android's system buttons, which lie over the app. */
  buttons?: number;
  layout: Layout;
  offsets: Offsets;
  keyboard?: Keyboard;
  /** The outermost native views. */
  roots: readonly NativeView[];
  /** All native views in drawing order. */
  placed: readonly PlacedView[];
}

export function look({ views, ...rest }: Omit<Look, 'roots' | 'placed'> & { views: readonly View[] }): Look {
  const roots = nativeViews(views, rest.layout.frames, rest.os);
  return { ...rest, roots, placed: placeViews(roots, rest.offsets, rest.window) };
}

export const covers = (cover: Frame, { x, y, width, height }: Frame) =>
  x >= cover.x - 0.5 && y >= cover.y - 0.5 && x + width <= cover.x + cover.width + 0.5 && y + height <= cover.y + cover.height + 0.5;

/** Whether a view is drawn later than another, and not inside it. */
export const isOver = (one: PlacedView, other: PlacedView) => one.order > other.order && !one.path.includes(other);

/** Whether nothing can be seen through the view. */
export const isOpaque = ({ view, opacity }: PlacedView) =>
  opacity > 0.98 && !isText(view) && (alphaOf(view.props.backgroundColor) > 0.98 || /WebView$|^RNLibraryView$/.test(view.name));

/** Screens and windows lie over others on purpose. */
const isLayer = ({ view }: PlacedView) => view.name === 'RNSScreen' || isModal(view);

const fills = (rect: Frame, window: Size) => rect.width >= window.width * 0.95 && rect.height >= window.height * 0.6;

/** Whether a view is inside another as the app renders them, wherever they are natively. */
export const isIn = (inner: View, outer: View): boolean => outer.children.some(child => child === inner || isIn(inner, child));

/** Whether a view lies over all screens, as toasts and tooltips do for a while. */
export const isPassing = ({ path }: PlacedView) => !path.some(isLayer);

/** Returns whether another screen, page or window lies over a view on purpose. */
export function hiddenIn(placed: readonly PlacedView[], window: Size): (item: PlacedView) => boolean {
  const layers = placed.filter(layer => isLayer(layer) && !isEmpty(layer.visible));
  const pages = placed.filter(page => isOpaque(page) && fills(page.visible, window));
  return item =>
    layers.some(layer => isOver(layer, item) && !isEmpty(intersect(layer.visible, item.rect))) ||
    pages.some(page => isOver(page, item) && covers(page.visible, item.visible) && !isIn(item.view, page.view));
}
