/** A view as the toolkit's renderer creates it, with its styles among the properties. */
export interface View {
  tag: number;
  name: string;
  props: Record<string, any>;
  /** The renderer's handle of the view, which receives its events. */
  owner: unknown;
  children: View[];
}

export interface Size {
  width: number;
  height: number;
}

export interface Point {
  x: number;
  y: number;
}

/** In points. */
export type Frame = Point & Size;

export const isText = ({ name }: View) => name === 'RCTText' || name === 'RCTSelectableText';
export const isScrolling = ({ name }: View) => name.endsWith('ScrollView');
/** Sideways scroll views are rows. */
export const isDownward = (view: View) => isScrolling(view) && view.props.flexDirection !== 'row';
/** What a scroll view scrolls. On iOS the control for pull-to-refresh comes before it. */
export const contentOf = <Item>({ children }: { children: readonly Item[] }): Item | undefined => children.at(-1);
export const isModal = ({ name }: View) => name === 'RCTModalHostView';
export const isPicture = ({ name }: View) => name.endsWith('ImageView');
/** Pictures get one or several sources, under one of two names. */
export const sourceOf = ({ props }: View) => [props.source ?? props.src ?? []].flat()[0];
export const isField = ({ name }: View) => name.includes('TextInput');

/** Whether the view and everything inside it is left out: hidden ones, closed windows, and screens that aren't active. */
export const isAbsent = ({ name, props }: View) =>
  props.display === 'none' ||
  (name === 'RNSScreen' && props.activityState === 0) ||
  (name === 'RCTModalHostView' && props.visible === false);

export const textOf = (view: View): string => (isAbsent(view) ? '' : (view.props.text ?? view.children.map(textOf).join('')));
