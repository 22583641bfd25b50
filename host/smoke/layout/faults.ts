import type { Layout } from './layout';
import { covers, hiddenIn, isIn, isOpaque, isOver, isPassing, type Look } from './look';
import { clips } from './native-views';
import { intersect, isEmpty, type PlacedView } from './placed-views';
import { touchTarget } from './touch';
import { contentOf, type Frame, isDownward, isModal, isScrolling, isText, textOf, type View } from './view';

/** Finds texts and buttons that users can't see or press, although the app shows them. */

const isButton = ({ props, name }: View) =>
  Boolean(props.onClick || name === 'RNGestureHandlerButton') && !props.accessibilityState?.disabled;

function nameOf(view: View): string {
  const text = view.props.accessibilityLabel || textOf(view).replace(/\s+/g, ' ').trim();
  return text ? `"${String(text).slice(0, 40)}"` : view.props.testID ? `[${view.props.testID}]` : `a ${view.name} without text`;
}

const placeOf = ({ x, y, width, height }: Frame) => `${Math.round(x)},${Math.round(y)} ${Math.round(width)}x${Math.round(height)}`;
const describe = ({ view, rect }: PlacedView) => `${nameOf(view)} (${placeOf(rect)})`;

/** The same for each position of a list that has the fault. */
export const withoutPlaces = (fault: string) => fault.replace(/-?\d+,-?\d+ \d+x\d+/g, '');

/** Whether a press on the view closes something. It may lie over other buttons until then. */
const closes = ({ view, path }: PlacedView) =>
  [view, ...path.map(around => around.view)].some(({ props }) => String(props.accessibilityLabel).endsWith('닫기'));

/** Where buttons are pressed, as parts of their width and height. */
const PARTS = [0.5, 0.25, 0.75, 0.05, 0.95];
const POINTS = PARTS.flatMap(across => PARTS.map(down => [across, down] as const));

const AXES = ['x', 'y'] as const;

function exceeds(area: Frame, box: Frame, axis: 'x' | 'y'): boolean {
  const length = axis === 'x' ? 'width' : 'height';
  return area[axis] < box[axis] - 1.5 || area[axis] + area[length] > box[axis] + box[length] + 1.5;
}

/** The part of a text's frame that has letters, without the space above and below them. */
function inkOf({ view, rect }: PlacedView, layout: Layout): Frame {
  const lines = layout.linesOf(view, rect.width + 0.5);
  const width = Math.min(rect.width, Math.max(0, ...lines.map(line => line.width)));
  const height = lines.reduce((sum, line) => sum + line.height, 0);
  const start = { center: 0.5, right: 1 }[view.props.textAlign as string] ?? 0;
  const space = ((lines[0]?.height ?? 0) - (lines[0]?.pieces[0]?.style.fontSize ?? 0)) / 2;
  return { x: rect.x + (rect.width - width) * start, y: rect.y + space, width, height: height - 2 * space };
}

export function findFaults({ os, window: size, buttons = 0, layout, placed, offsets, keyboard }: Look): string[] {
  const faults = new Set<string>();
  const window = { x: 0, y: 0, ...size };
  const free = { ...window, height: size.height - buttons };
  // Modals have windows of their own.
  const roots = placed.filter(({ path, view }) => path.length === 0 || isModal(view));
  const opaque = placed.filter(item => isOpaque(item) && !isPassing(item));
  const isHidden = hiddenIn(placed, size);

  /** Whether the view lies under the cover only because it was moved there, or if a scroll view can move it away. */
  const canMoveAway = (item: PlacedView, cover: PlacedView) =>
    [item, ...item.path].some(around => !cover.path.includes(around) && around.shift.y !== 0) ||
    item.path.some(scroller => {
      const content = contentOf(scroller)?.rect;
      if (!isScrolling(scroller.view) || !content || cover === scroller || cover.path.includes(scroller)) return false;
      const offset = offsets.get(scroller.view.tag)?.y ?? 0;
      return cover.rect.y > scroller.rect.y + scroller.rect.height / 2 ? content.height > scroller.rect.height + offset : offset > 0;
    });

  /** Ignores covers with the same text, such as tabs that stay at the top of a list. */
  const coverOf = (item: PlacedView, area: Frame) =>
    opaque.find(
      other =>
        isOver(other, item) &&
        covers(other.visible, area) &&
        !canMoveAway(item, other) &&
        (isIn(item.view, other.view) || !textOf(other.view).includes(textOf(item.view))),
    );

  /** Returns what cuts off a part of the area, unless users can scroll or swipe that part into view. */
  function cutterOf(item: PlacedView, area: Frame, screen = free): Frame | undefined {
    const scrolls = { x: false, y: false };
    const moved = item.view.props.transform ? [item] : [];
    const isCut = (box: Frame, limit = box) =>
      AXES.some(axis => !scrolls[axis] && exceeds(area, box, axis) && !moved.some(({ rect }) => exceeds(rect, limit, axis)));
    for (const around of item.path.toReversed()) {
      if (isScrolling(around.view)) scrolls[isDownward(around.view) ? 'y' : 'x'] = true;
      // A box that breaks its contents into lines shows only as many as fit.
      const isNextLine = around.view.props.flexWrap === 'wrap' && isEmpty(intersect(area, around.rect));
      if (clips(around.view) && isCut(around.rect) && !isNextLine) return around.rect;
      if (around.view.props.transform) moved.push(around);
    }
    return isCut(screen, window) ? screen : undefined;
  }

  const texts: { item: PlacedView; letters: Frame }[] = [];

  /** Finds a text whose letters show through those of another, which may be the same text in another look. */
  const textUnder = (item: PlacedView, letters: Frame) =>
    texts.find(under => {
      const shared = intersect(letters, under.letters);
      return (
        Math.min(shared.width, shared.height) > 3 &&
        textOf(under.item.view) !== textOf(item.view) &&
        !opaque.some(other => isOver(other, under.item) && other.order < item.order && covers(other.visible, shared))
      );
    });

  function checkText(item: PlacedView): void {
    const ink = inkOf(item, layout);
    const cutter = cutterOf(item, ink);
    const letters = intersect(ink, item.visible);
    const isSeen = !isEmpty(letters);
    const cover = isSeen ? coverOf(item, letters) : undefined;
    const under = isSeen && !isPassing(item) ? textUnder(item, letters) : undefined;
    if (ink.height > item.rect.height + 2) faults.add(`${describe(item)} is higher than its frame`);
    else if (cutter) faults.add(`${describe(item)} is cut off by a box at ${placeOf(cutter)}`);
    else if (cover) faults.add(`${describe(item)} is covered by ${describe(cover)}`);
    else if (under) faults.add(`${describe(item)} lies over ${describe(under.item)}`);
    if (isSeen) texts.push({ item, letters });
  }

  /** Without `flex` a list is as high as its rows, and can't be scrolled to the last ones. */
  function checkList(item: PlacedView): void {
    const cutter = cutterOf(item, item.rect, window);
    if (cutter) faults.add(`The list ${describe(item)} is cut off by a box at ${placeOf(cutter)}`);
  }

  function checkWebPage(item: PlacedView): void {
    const cutter = cutterOf(item, item.rect);
    const address = item.view.props.newSource?.uri;
    if (cutter) faults.add(`The web page ${address} (${placeOf(item.rect)}) is cut off by a box at ${placeOf(cutter)}`);
  }

  function checkButton(item: PlacedView): void {
    if (isEmpty(item.visible) || item.path.some(({ view }) => /^(none|box-only)$/.test(view.props.pointerEvents))) return;
    const { x, y, width, height } = item.visible;
    let target: PlacedView | null = null;
    for (const [across, down] of POINTS) {
      target = touchTarget(roots, { x: x + width * across, y: y + height * down }, os);
      if (target === item || target?.path.includes(item)) return;
    }
    // What lies over a larger button belongs to it, as a sheet to its backdrop.
    if (target && (closes(target) || isPassing(target) || covers(item.visible, target.visible) || canMoveAway(item, target))) return;
    faults.add(`${describe(item)} is out of reach behind ${target ? describe(target) : 'nothing'}`);
  }

  const field = placed.find(({ view }) => view.tag === keyboard?.field);
  if (field && field.rect.y + field.rect.height > keyboard!.top) faults.add(`${describe(field)} is behind the keyboard`);

  for (const item of placed) {
    const hasText = isText(item.view) && textOf(item.view).trim() !== '';
    const isList = isDownward(item.view) && item.children.some(({ rect }) => !isEmpty(rect));
    // Web pages never load here, so a spinner hides them.
    if (item.view.name === 'RNCWebView' && item.opacity > 0) checkWebPage(item);
    if (item.opacity < 0.01 || !(hasText || isList || isButton(item.view)) || isHidden(item)) continue;
    if (isEmpty(item.rect)) {
      faults.add(`${describe(item)} has no size`);
      continue;
    }
    if (hasText) checkText(item);
    if (isList) checkList(item);
    if (isButton(item.view)) checkButton(item);
  }
  return [...faults];
}
