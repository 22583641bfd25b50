import Yoga, { Direction, Edge, Errata, MeasureMode, PositionType, type Node } from 'yoga-layout';
import type { Os } from '../../phone/device';
import { breakLines, type TextLine, viewsInText } from './text';
import { type Frame, isField, isModal, isText, type Size, type View } from './view';
import { setStyles, styleKey } from './yoga-styles';

/** Lays out views with the layout engine of phones, set up as the toolkit does it there. */

const config = Yoga.Config.create();
config.setUseWebDefaults(false);
config.setErrata(Errata.All);
config.setPointScaleFactor(3);

/** The system's switches measure themselves. */
const SWITCHES: Record<string, Size> = { RCTSwitch: { width: 53, height: 31 }, AndroidSwitch: { width: 47, height: 27 } };

/** The system lays out what is inside these. */
const isLeaf = (view: View) => isText(view) || isField(view) || view.name in SWITCHES;

/** Rounds up to whole pixels. */
const up = (length: number) => Math.ceil(length * 3 - 0.001) / 3;

/** A view and its node in the engine's tree. */
interface Box {
  view: View;
  /** Kept apart, because animations replace the properties of a view. */
  props: View['props'];
  /** Names the styles that the node has. */
  key: string;
  node: Node;
  boxes: Box[];
}

function free({ node, boxes }: Box): void {
  boxes.forEach(free);
  node.free();
}

/** Puts boxes into another. Nodes stay where they can, since the engine lays out only what has changed. */
function fill(box: Box, boxes: Box[]): void {
  const { node, boxes: old } = box;
  const changed = boxes.findIndex((inner, index) => inner !== old[index]);
  const kept = changed < 0 ? boxes.length : changed;
  for (const inner of old.slice(kept).toReversed()) node.removeChild(inner.node);
  boxes.slice(kept).forEach((inner, index) => node.insertChild(inner.node, kept + index));
  const now = new Set(boxes);
  old.filter(inner => !now.has(inner)).forEach(free);
  box.boxes = boxes;
}

/** Moves what is inside a box to the one that replaces it. */
function move(from: Box, to: Box): void {
  const { boxes } = from;
  for (const inner of boxes.toReversed()) from.node.removeChild(inner.node);
  boxes.forEach((inner, index) => to.node.insertChild(inner.node, index));
  from.boxes = [];
  to.boxes = boxes;
}

export type Layout = ReturnType<typeof createLayout>;

export function createLayout(window: Size, os: Os) {
  const frames = new Map<number, Frame>();
  /** Views that an animation has changed in place, and those around them. */
  const animated = new Set<number>();
  /** The views inside texts have trees of their own. */
  const inTexts = new Map<number, Box>();
  let screen: Box | undefined;

  function sizeInText(view: View): Size {
    const box = renew(view, inTexts.get(view.tag));
    inTexts.set(view.tag, box);
    box.node.calculateLayout(undefined, undefined, Direction.LTR);
    collect(box);
    return frames.get(view.tag)!;
  }

  /** The lines of a text or a text field with this much room. */
  function linesOf(view: View, limit: number): TextLine[] {
    const { text, placeholder, numberOfLines, multiline } = view.props;
    if (!isField(view)) {
      const lines = breakLines(view, limit, os, sizeInText);
      const last = lines[numberOfLines - 1]?.pieces.at(-1);
      if (last && lines.length > numberOfLines) last.text += '…';
      return lines.slice(0, numberOfLines || Infinity);
    }
    const content = { ...view, name: 'RCTRawText', props: { text: text || placeholder || ' ' } };
    return breakLines({ ...view, children: [content] }, multiline ? limit : Infinity, os, sizeInText);
  }

  function sizeOf(view: View, limit: number): Size {
    const own = SWITCHES[view.name];
    if (own) return own;
    const lines = linesOf(view, limit);
    return { width: up(Math.max(0, ...lines.map(line => line.width))), height: up(lines.reduce((sum, line) => sum + line.height, 0)) };
  }

  function create(view: View, key: string): Box {
    const box: Box = { view, props: view.props, key, node: Yoga.Node.create(config), boxes: [] };
    setStyles(box.node, view);
    if (isModal(view)) {
      box.node.setPositionType(PositionType.Absolute);
      box.node.setWidth(window.width);
      box.node.setHeight(window.height);
    }
    if (isLeaf(view)) {
      box.node.setMeasureFunc((width, mode) => {
        const limit = mode === MeasureMode.Undefined ? Infinity : width;
        const size = sizeOf(box.view, limit);
        return { width: mode === MeasureMode.Exactly ? width : Math.min(size.width, limit), height: size.height };
      });
    }
    return box;
  }

  /** Returns the view's box, which is a new one if its styles have changed. */
  function renew(view: View, old?: Box): Box {
    if (old?.view === view && !animated.has(view.tag)) return old;
    const key = old?.props === view.props ? old.key : styleKey(view);
    const box = old?.key === key ? old : create(view, key);
    if (old && old !== box) move(old, box);
    if (isLeaf(view)) {
      if (box.view !== view) box.node.markDirty();
    } else {
      const known = new Map(box.boxes.map(inner => [inner.view.tag, inner]));
      fill(
        box,
        view.children.map(child => renew(child, known.get(child.tag))),
      );
    }
    box.view = view;
    box.props = view.props;
    return box;
  }

  /** Reads the frames that have changed. */
  function collect({ view, node, boxes }: Box, changed: View[] = []): View[] {
    if (!node.hasNewLayout()) return changed;
    node.markLayoutSeen();
    const { left, top, width, height } = node.getComputedLayout();
    frames.set(view.tag, { x: left, y: top, width, height });
    changed.push(view);
    for (const box of boxes) collect(box, changed);
    if (isText(view) && viewsInText(view).length > 0) placeInText(view, node, width);
    return changed;
  }

  function placeInText(text: View, node: Node, width: number): void {
    const [left, right, top] = [Edge.Left, Edge.Right, Edge.Top].map(edge => node.getComputedPadding(edge)) as [number, number, number];
    let y = top;
    for (const line of linesOf(text, width - left - right)) {
      let x = left;
      for (const piece of line.pieces) {
        if (piece.view) frames.set(piece.view.tag, { ...frames.get(piece.view.tag)!, x, y });
        x += piece.width;
      }
      y += line.height;
    }
  }

  return {
    frames,
    linesOf,
    /** Call this before an update for a view that an animation has changed, and for those around it. */
    changeInPlace: (tag: number) => void animated.add(tag),
    /** Returns the views that were laid out anew. */
    update(roots: View[]): View[] {
      const view: View = { tag: 0, name: 'screen', props: window, owner: null, children: roots };
      screen = renew(view, screen);
      screen.node.calculateLayout(window.width, window.height, Direction.LTR);
      animated.clear();
      return collect(screen);
    },
  };
}
