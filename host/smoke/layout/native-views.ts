import type { Os } from '../../phone/device';
import { viewsInText } from './text';
import { isAbsent, isPicture, isScrolling, isText, type Frame, type View } from './view';

/**
 * Which views exist natively, and in which order they are drawn. Follows `ViewShadowNode.cpp` and
 * `sliceChildShadowNodeViewPairs.cpp` of the toolkit.
 */

export interface NativeView {
  view: View;
  /** Relative to the native parent, before any transform. */
  frame: Frame;
  /** In drawing order. */
  children: NativeView[];
}

const EVENT =
  /^on(Pointer(Enter|Move|Leave|Over|Out|Down|Up)(Capture)?|Click(Capture)?|(Move|Start)ShouldSetResponder(Capture)?|Responder(Grant|Reject|Start|End|Release|Move|Terminate|TerminationRequest)|ShouldBlockNativeResponder|Touch(Start|Move|End|Cancel))$/;

const BORDER = /^border\w*Width$/;

/** The opacity of a colour. Views have colours as numbers, animations set them as text. */
export function alphaOf(colour: unknown): number {
  if (typeof colour === 'number') return (colour >>> 24) / 255;
  if (typeof colour !== 'string' || colour === 'transparent') return 0;
  return Number(/^rgba\(.*,\s*([\d.]+)\)$/.exec(colour)?.[1] ?? 1);
}

const hasItems = (value: unknown) => (Array.isArray(value) || typeof value === 'string') && value.length > 0;

const isIdentity = (transform: unknown) =>
  !Array.isArray(transform) ||
  transform.every(step =>
    Object.entries(step).every(([kind, value]) => (kind.startsWith('scale') ? value === 1 : /^-?0(deg|rad|%)?$/.test(String(value)))),
  );

export const clips = (view: View) => (view.props.overflow ?? 'visible') !== 'visible' || isScrolling(view) || isPicture(view);

/** Only these can be left out natively. */
const isPlain = ({ name }: View) => name === 'RCTView' || name === 'RCTScrollContentView';

/** Whether the view's children are inside its native view, not beside it. */
function keepsChildren(view: View, os: Os): boolean {
  const { props } = view;
  // Android can't put views into a text.
  if (isText(view)) return os === 'ios';
  return (
    !isPlain(view) ||
    props.collapsable === false ||
    props.pointerEvents === 'box-only' ||
    props.pointerEvents === 'none' ||
    Boolean(props.nativeID) ||
    props.accessible === true ||
    (props.opacity ?? 1) !== 1 ||
    !isIdentity(props.transform) ||
    (props.zIndex != null && props.position !== 'static') ||
    (props.overflow ?? 'visible') !== 'visible' ||
    Object.keys(props).some(name => props[name] && EVENT.test(name)) ||
    alphaOf(props.shadowColor) > 0 ||
    Boolean(props.accessibilityElementsHidden) ||
    Boolean(props.accessibilityViewIsModal) ||
    (props.importantForAccessibility ?? 'auto') !== 'auto' ||
    Boolean(props.removeClippedSubviews) ||
    (props.cursor ?? 'auto') !== 'auto' ||
    hasItems(props.filter) ||
    (props.mixBlendMode ?? 'normal') !== 'normal' ||
    props.isolation === 'isolate' ||
    hasItems(props.experimental_accessibilityOrder) ||
    (os === 'android' && Boolean(props.elevation))
  );
}

const ANDROID_PROPS = [
  'nativeBackgroundAndroid',
  'nativeForegroundAndroid',
  'focusable',
  'hasTVPreferredFocus',
  'needsOffscreenAlphaCompositing',
  'renderToHardwareTextureAndroid',
  'screenReaderFocusable',
];

function isNative(view: View, os: Os): boolean {
  const { props } = view;
  return (
    !isPlain(view) ||
    keepsChildren(view, os) ||
    alphaOf(props.backgroundColor) > 0 ||
    Object.keys(props).some(name => props[name] != null && BORDER.test(name)) ||
    Boolean(props.testID) ||
    hasItems(props.boxShadow) ||
    hasItems(props.experimental_backgroundImage ?? props.backgroundImage) ||
    props.outlineWidth > 0 ||
    (os === 'android' && ANDROID_PROPS.some(name => props[name]))
  );
}

const orderOf = ({ props }: View): number => (props.position === 'static' ? 0 : (props.zIndex ?? 0));

function shownIn(view: View): View[] {
  if (isText(view)) return viewsInText(view);
  // The first child of a masked view is the mask.
  return view.name === 'RNCMaskedView' ? view.children.slice(1) : view.children;
}

interface Place {
  native: NativeView;
  isNative: boolean;
}

export function nativeViews(views: readonly View[], frames: ReadonlyMap<number, Frame>, os: Os, areKept = false): NativeView[] {
  const places: Place[] = [];

  /** Adds the views, and those inside the ones that are left out. Static ones come before their siblings. */
  function add(children: readonly View[], start: number, x: number, y: number): number {
    let next = start;
    for (const view of children) {
      const own = frames.get(view.tag);
      if (!own || isAbsent(view)) continue;
      const frame = { ...own, x: own.x + x, y: own.y + y };
      const native: NativeView = { view, frame, children: [] };
      const place = { native, isNative: areKept || isNative(view, os) };
      const isStatic = view.props.position === 'static';
      places.splice(isStatic ? next : places.length, 0, place);
      if (isStatic) next += 1;
      if (areKept || keepsChildren(view, os)) {
        native.children = nativeViews(shownIn(view), frames, os, isPlain(view) && view.props.collapsableChildren === false);
      } else {
        const end = add(shownIn(view), isStatic ? next : places.length, frame.x, frame.y);
        if (isStatic) next = end;
      }
    }
    return next;
  }

  add(views, 0, 0, 0);
  const drawn = places.toSorted((one, other) => orderOf(one.native.view) - orderOf(other.native.view)).filter(place => place.isNative);
  // Android draws views in the order of their elevation.
  const elevationOf = ({ native }: Place) => (os === 'android' ? (native.view.props.elevation ?? 0) : 0);
  return drawn.toSorted((one, other) => elevationOf(one) - elevationOf(other)).map(({ native }) => native);
}
