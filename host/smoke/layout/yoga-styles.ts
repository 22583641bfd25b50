/*
 * Turns the style properties of a view into setter calls on its layout node, driven by one table
 * from property name to setter. Small tables translate words into the engine's constants, and two
 * loops add the names that differ only by edge. The finished table's names drive both the key that
 * tells whether a node can be kept and the code that fills a node, so the two cover the same
 * properties. Filling only sets values and resets none, so a node needs to be fresh when its
 * styles differ.
 */
import { Align, Display, Edge, FlexDirection, Gutter, Justify, Overflow, PositionType, Wrap, type Node } from 'yoga-layout';
import type { View } from './view';

/** Gives a view's styles to the layout engine. */

const ALIGN: Record<string, Align> = {
  auto: Align.Auto,
  'flex-start': Align.FlexStart,
  center: Align.Center,
  'flex-end': Align.FlexEnd,
  stretch: Align.Stretch,
  baseline: Align.Baseline,
  'space-between': Align.SpaceBetween,
  'space-around': Align.SpaceAround,
  'space-evenly': Align.SpaceEvenly,
};
const JUSTIFY: Record<string, Justify> = {
  'flex-start': Justify.FlexStart,
  center: Justify.Center,
  'flex-end': Justify.FlexEnd,
  'space-between': Justify.SpaceBetween,
  'space-around': Justify.SpaceAround,
  'space-evenly': Justify.SpaceEvenly,
};
const DIRECTION: Record<string, FlexDirection> = {
  column: FlexDirection.Column,
  'column-reverse': FlexDirection.ColumnReverse,
  row: FlexDirection.Row,
  'row-reverse': FlexDirection.RowReverse,
};
const WRAP: Record<string, Wrap> = { nowrap: Wrap.NoWrap, wrap: Wrap.Wrap, 'wrap-reverse': Wrap.WrapReverse };
const OVERFLOW: Record<string, Overflow> = { visible: Overflow.Visible, hidden: Overflow.Hidden, scroll: Overflow.Scroll };
const DISPLAY: Record<string, Display> = { flex: Display.Flex, none: Display.None, contents: Display.Contents };
const POSITION: Record<string, PositionType> = {
  static: PositionType.Static,
  relative: PositionType.Relative,
  absolute: PositionType.Absolute,
};

/** What follows "margin", "padding" or "border" in a style's name. */
const EDGES: Record<string, Edge> = {
  '': Edge.All,
  Horizontal: Edge.Horizontal,
  Inline: Edge.Horizontal,
  Vertical: Edge.Vertical,
  Block: Edge.Vertical,
  Left: Edge.Left,
  Right: Edge.Right,
  Top: Edge.Top,
  BlockStart: Edge.Top,
  Bottom: Edge.Bottom,
  BlockEnd: Edge.Bottom,
  Start: Edge.Start,
  InlineStart: Edge.Start,
  End: Edge.End,
  InlineEnd: Edge.End,
};
/**
 * Unlike the keys of `EDGES`, these are whole property names.
 */
const INSETS: Record<string, Edge> = {
  inset: Edge.All,
  insetInline: Edge.Horizontal,
  insetBlock: Edge.Vertical,
  left: Edge.Left,
  right: Edge.Right,
  top: Edge.Top,
  bottom: Edge.Bottom,
  start: Edge.Start,
  end: Edge.End,
};

/** Returns the ratio of a number or of text such as "16/9". */
function ratioOf(value: number | string): number {
  // "16/9" gives 16 / 9, about 1.78. A plain 1.5 has no slash, so it is divided by the default "1"
  // and stays 1.5.
  const [width, height = '1'] = String(value).split('/');
  return Number(width) / Number(height);
}

type SetStyle = (node: Node, value: any) => void;

/**
 * Builds a setter for styles given as words. A word that the table lacks leaves the node as it
 * was.
 */
const named =
  <Value>(values: Record<string, Value>, set: (node: Node, value: Value) => void): SetStyle =>
  (node, name: string) => {
    const value = values[name];
    if (value !== undefined) set(node, value);
  };

const STYLES: Record<string, SetStyle> = {
  flexDirection: named(DIRECTION, (node, value) => node.setFlexDirection(value)),
  flexWrap: named(WRAP, (node, value) => node.setFlexWrap(value)),
  justifyContent: named(JUSTIFY, (node, value) => node.setJustifyContent(value)),
  alignItems: named(ALIGN, (node, value) => node.setAlignItems(value)),
  alignSelf: named(ALIGN, (node, value) => node.setAlignSelf(value)),
  alignContent: named(ALIGN, (node, value) => node.setAlignContent(value)),
  overflow: named(OVERFLOW, (node, value) => node.setOverflow(value)),
  display: named(DISPLAY, (node, value) => node.setDisplay(value)),
  position: named(POSITION, (node, value) => node.setPositionType(value)),
  flex: (node, value) => node.setFlex(value),
  flexGrow: (node, value) => node.setFlexGrow(value),
  flexShrink: (node, value) => node.setFlexShrink(value),
  flexBasis: (node, value) => node.setFlexBasis(value),
  // As a number "auto" would be NaN, so it is skipped and the node keeps having no ratio.
  aspectRatio: (node, value) => value !== 'auto' && node.setAspectRatio(ratioOf(value)),
  width: (node, value) => node.setWidth(value),
  height: (node, value) => node.setHeight(value),
  minWidth: (node, value) => node.setMinWidth(value),
  minHeight: (node, value) => node.setMinHeight(value),
  maxWidth: (node, value) => node.setMaxWidth(value),
  maxHeight: (node, value) => node.setMaxHeight(value),
  gap: (node, value) => node.setGap(Gutter.All, value),
  rowGap: (node, value) => node.setGap(Gutter.Row, value),
  columnGap: (node, value) => node.setGap(Gutter.Column, value),
};
// For example, `Left` adds `marginLeft`, `paddingLeft` and `borderLeftWidth`.
for (const [name, edge] of Object.entries(EDGES)) {
  STYLES[`margin${name}`] = (node, value) => node.setMargin(edge, value);
  STYLES[`padding${name}`] = (node, value) => node.setPadding(edge, value);
  STYLES[`border${name}Width`] = (node, value) => node.setBorder(edge, value);
}
for (const [name, edge] of Object.entries(INSETS)) STYLES[name] = (node, value) => value !== 'auto' && node.setPosition(edge, value);

/**
 * Has to come after both loops, or margins, paddings, borders and insets would be missing from the
 * key and from the node alike.
 */
const NAMES = Object.keys(STYLES);

/** Equal for views that the engine treats alike. */
export const styleKey = ({ props }: View): string => NAMES.map(name => props[name]).join();

/**
 * Setters run in the order of `NAMES`, not of the properties. Where two names share an edge, the
 * later one wins: `marginHorizontal` 8 with `marginInline` 4 ends as 4.
 */
export function setStyles(node: Node, { props }: View): void {
  // Compares with undefined and null instead of testing for truth, because 0 is a value of its own
  // that has to reach the engine, as in `flexShrink: 0`.
  for (const name of NAMES) if (props[name] !== undefined && props[name] !== null) STYLES[name]!(node, props[name]);
}
