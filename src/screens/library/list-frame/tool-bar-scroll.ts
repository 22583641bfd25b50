import { TOOLBAR_HEIGHT } from '#/ui/layout/sizes';
import { LIBRARY_LINE_HEIGHT } from './sizes';

/** Distance to scroll before the tool bar hides or shows. */
const TOGGLE_DISTANCE = 8;
const REFERENCE_DISTANCE = 80;

const ScrollDirection = {
  /** The finger moves down, and the list scrolls up. */
  UTD: 0,
  /** The finger moves up, and the list scrolls down. */
  DTU: 1,
} as const;
type ScrollDirection = (typeof ScrollDirection)[keyof typeof ScrollDirection];

/** How far the tool bar is moved up. Negative offsets leave it in place, like 0. */
export const ToolBarOffset = { Shown: -TOOLBAR_HEIGHT, Reset: 0, Hidden: TOOLBAR_HEIGHT } as const;

interface ToolBarScroll {
  /** Scroll offset at which the direction or the tool bar last changed. */
  anchor: number;
  direction: ScrollDirection;
  /** The tool bar's current offset, or its target while it moves. */
  offset: number;
  /** Scroll offset that is updated in long steps, so that a trembling finger doesn't change the direction. */
  reference: number;
}

export const INITIAL_TOOL_BAR_SCROLL: ToolBarScroll = {
  anchor: 0,
  direction: ScrollDirection.DTU,
  offset: ToolBarOffset.Reset,
  reference: 0,
};

function turn(scroll: ToolBarScroll, position: number): ToolBarScroll {
  const distance = position - scroll.reference;
  const reference = Math.abs(distance) > REFERENCE_DISTANCE ? position : scroll.reference;
  const { DTU, UTD } = ScrollDirection;
  const hasTurned = scroll.direction === DTU ? distance < 0 : distance > 0;
  return hasTurned ? { ...scroll, anchor: position, direction: scroll.direction === DTU ? UTD : DTU, reference } : { ...scroll, reference };
}

export function scrollToolBar(before: ToolBarScroll, position: number): ToolBarScroll {
  const scroll = turn(before, position);
  const isHidden = scroll.offset === ToolBarOffset.Hidden;
  const distance = position - scroll.anchor;
  if (position < TOGGLE_DISTANCE || (isHidden && distance < -TOGGLE_DISTANCE)) {
    return { ...scroll, anchor: position, offset: ToolBarOffset.Shown };
  }
  if (!isHidden && distance > TOGGLE_DISTANCE) return { ...scroll, anchor: position, offset: ToolBarOffset.Hidden };
  return scroll;
}

/** Returns the index of the top line, negative if all lines fit. */
export const getViewableIndex = (position: number, lineCount: number, viewHeight: number) =>
  Math.min(Math.round(position / LIBRARY_LINE_HEIGHT), lineCount - Math.round(viewHeight / LIBRARY_LINE_HEIGHT));
