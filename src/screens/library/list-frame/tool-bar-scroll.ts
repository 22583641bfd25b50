import { TOOLBAR_HEIGHT } from '#/ui/layout/sizes';
import { LIBRARY_LINE_HEIGHT } from './sizes';

/** How far the finger moves before the tool bar follows. */
const TOGGLE_DISTANCE = 8;
const REFERENCE_DISTANCE = 80;

const ScrollDirection = {
  /** The finger moves down, the list back to its top. */
  UTD: 0,
  /** The finger moves up, the list into its content. */
  DTU: 1,
} as const;
type ScrollDirection = (typeof ScrollDirection)[keyof typeof ScrollDirection];

/** The tool bar is up and away at its full height; anywhere from its negative height to none it is in place. */
export const ToolBarOffset = { Shown: -TOOLBAR_HEIGHT, Reset: 0, Hidden: TOOLBAR_HEIGHT } as const;

interface ToolBarScroll {
  /** Where the direction or the tool bar changed last. */
  anchor: number;
  direction: ScrollDirection;
  /** Where the tool bar is or moves to. */
  offset: number;
  /** Follows the list in long steps, so that a trembling finger doesn't turn the direction. */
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

/** What a scroll to the position does to the tool bar. */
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

/** The line at the top of the view; below 0 where all lines fit. */
export const getViewableIndex = (position: number, lineCount: number, viewHeight: number) =>
  Math.min(Math.round(position / LIBRARY_LINE_HEIGHT), lineCount - Math.round(viewHeight / LIBRARY_LINE_HEIGHT));
