/*
 * Walks the placed views from the last drawn to the first and asks children before their parent,
 * so the topmost, innermost match wins. Rects are already in window coordinates, so the same point
 * serves at every depth.
 */
import type { Os } from '../../phone/device';
import { sidesOf } from '../../toolkit/hit-slop';
import { clips } from './native-views';
import { contains, type PlacedView } from './placed-views';
import { isText, type Point } from './view';

/** Finds the view that gets a touch. Follows `TouchTargetHelper.kt` on Android and `betterHitTest` on iOS. */

function isHit({ rect: { x, y, width, height }, view }: PlacedView, point: Point): boolean {
  const { left, top, right, bottom } = sidesOf(view.props.hitSlop ?? 0);
  return contains({ x: x - left, y: y - top, width: width + left + right, height: height + top + bottom }, point);
}

/** `views` are siblings in drawing order. */
export function touchTarget(views: readonly PlacedView[], point: Point, os: Os): PlacedView | null {
  for (const placed of views.toReversed()) {
    const { view, children, opacity } = placed;
    const mode = view.props.pointerEvents ?? 'auto';
    if (mode === 'none' || (os === 'ios' && opacity < 0.01)) continue;
    const isInside = isHit(placed, point);
    // Children may stick out of a view that neither clips nor is a text, so they are tried even
    // where the point misses the view itself.
    const canBeChild = mode !== 'box-only' && (isInside || !(clips(view) || isText(view)));
    const target = (canBeChild && touchTarget(children, point, os)) || (isInside && mode !== 'box-none' ? placed : null);
    if (target) return target;
  }
  return null;
}
