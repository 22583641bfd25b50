import path from 'node:path';
import { pathToFileURL } from 'node:url';
import { html } from '../../store-server/pages/html';
import { FONT_FILES } from './layout/fonts';
import type { Layout } from './layout/layout';
import type { Look } from './layout/look';
import { clips, type NativeView } from './layout/native-views';
import { isField, isPicture, isScrolling, isText, sourceOf, type Frame, type Size, type View } from './layout/view';

/** Draws native views as a web page in which the browser lays out nothing. */

type Css = Record<string, string | number | null | undefined | false>;

const colourOf = (colour: unknown): string | null => {
  if (typeof colour !== 'number') return typeof colour === 'string' ? colour : null;
  const [alpha, red, green, blue] = [24, 16, 8, 0].map(shift => (colour >>> shift) & 255);
  return `rgba(${red},${green},${blue},${(alpha! / 255).toFixed(3)})`;
};

const escape = (text: string) => html`${text}`.text;

const css = (styles: Css) =>
  escape(
    Object.entries(styles)
      .filter(([, value]) => value != null && value !== false && value !== '')
      .map(([name, value]) => `${name}:${typeof value === 'number' ? `${value}px` : value}`)
      .join(';'),
  );

function transformOf(transform: unknown): string | null {
  if (!Array.isArray(transform)) return null;
  return transform
    .flatMap(step => Object.entries<any>(step))
    .map(([kind, value]) => {
      const length = (given: unknown) => (typeof given === 'number' && kind.startsWith('translate') ? `${given}px` : given);
      return kind === 'matrix' ? `matrix3d(${value.join()})` : `${kind}(${[value].flat().map(length).join()})`;
    })
    .join(' ');
}

function radiusOf({ props }: View) {
  const radii = ['TopLeft', 'TopRight', 'BottomRight', 'BottomLeft'].map(name => props[`border${name}Radius`] ?? props.borderRadius ?? 0);
  return radii.some(Boolean) && radii.map(radius => (typeof radius === 'number' ? `${radius}px` : radius)).join(' ');
}

function surfaceOf(view: View): string {
  const { props } = view;
  const borders = ['Top', 'Right', 'Bottom', 'Left'].flatMap(side => {
    const width = props[`border${side}Width`] ?? props.borderWidth;
    const colour = colourOf(props[`border${side}Color`] ?? props.borderColor) ?? 'black';
    return width ? [[`border-${side.toLowerCase()}`, `${width}px ${props.borderStyle ?? 'solid'} ${colour}`]] : [];
  });
  return css({ background: colourOf(props.backgroundColor), 'border-radius': radiusOf(view), ...Object.fromEntries(borders) });
}

function drawText(view: View, { width }: Size, layout: Layout): string {
  const { props } = view;
  const padding = (side: string, axis: string) => Number(props[`padding${side}`] ?? props[`padding${axis}`] ?? props.padding ?? 0) || 0;
  const left = padding('Left', 'Horizontal');
  const room = width - left - padding('Right', 'Horizontal');
  let top = padding('Top', 'Vertical');
  return layout
    .linesOf(view, room + 0.5)
    .map(line => {
      const start = ({ center: 0.5, right: 1 }[props.textAlign as string] ?? 0) * (room - line.width);
      const pieces = line.pieces.map(({ text, style, width }) => {
        const look = css({
          display: 'inline-block',
          width,
          'font-size': style.fontSize,
          'font-weight': style.fontWeight,
          'font-family': style.fontFamily && `'${style.fontFamily}'`,
          'letter-spacing': style.letterSpacing,
          color: colourOf(style.color) ?? 'black',
          'text-decoration': style.textDecorationLine,
        });
        return `<span style="${look}">${escape(text)}</span>`;
      });
      const look = css({ left: left + start, top, 'line-height': line.height, height: line.height, 'white-space': 'pre' });
      top += line.height;
      return `<div style="${look}">${pieces.join('')}</div>`;
    })
    .join('');
}

const SHAPES: Record<string, string> = {
  RNSVGGroup: 'g',
  RNSVGPath: 'path',
  RNSVGRect: 'rect',
  RNSVGCircle: 'circle',
  RNSVGDefs: 'defs',
  RNSVGLinearGradient: 'linearGradient',
  RNSVGClipPath: 'clipPath',
};

const SHAPE_PROPS = ['d', 'x', 'y', 'width', 'height', 'cx', 'cy', 'r', 'rx', 'x1', 'y1', 'x2', 'y2', 'opacity'];

/** Draws a part of a vector graphic. Names are unique within their graphic only, hence the prefix. */
function drawShape({ name, props, children }: View, prefix: string): string {
  const tag = SHAPES[name];
  if (!tag) return '';
  const paint = (value: any) => (value?.type === 1 ? `url(#${prefix}${value.brushRef})` : value ? colourOf(value.payload) : null);
  const attributes = {
    ...Object.fromEntries(SHAPE_PROPS.map(key => [key, props[key]])),
    id: props.name && prefix + props.name,
    fill: props.propList?.includes('fill') ? (paint(props.fill) ?? 'none') : null,
    stroke: paint(props.stroke),
    'stroke-width': props.strokeWidth,
    'fill-rule': props.fillRule === 0 && 'evenodd',
    transform: props.matrix && `matrix(${props.matrix.join(' ')})`,
    'clip-path': props.clipPath && `url(#${prefix}${props.clipPath})`,
  };
  const given = Object.entries(attributes).filter(([, value]) => value != null && value !== '' && value !== false);
  const gradient: number[] = props.gradient ?? [];
  const stops = gradient.map((offset, at) => (at % 2 ? '' : `<stop offset="${offset}" stop-color="${colourOf(gradient[at + 1])}"/>`));
  const inside = children.map(child => drawShape(child, prefix));
  return `<${tag} ${given.map(([key, value]) => `${key}="${escape(String(value))}"`).join(' ')}>${stops.join('')}${inside.join('')}</${tag}>`;
}

function drawGraphic({ tag, props, children }: View): string {
  const { minX = 0, minY = 0, vbWidth, vbHeight } = props;
  const box = vbWidth ? `viewBox="${minX} ${minY} ${vbWidth} ${vbHeight}"` : '';
  return `<svg ${box} style="position:absolute;width:100%;height:100%">${children.map(child => drawShape(child, `s${tag}-`)).join('')}</svg>`;
}

/** Returns the address at which a browser finds a picture of the app. */
export type Locate = (uri: string) => string | undefined;

function drawPicture(view: View, locate: Locate): string {
  const { props } = view;
  const address = locate(sourceOf(view)?.uri ?? '');
  if (!address) return '';
  const size = { contain: 'contain', center: 'contain', stretch: '100% 100%' }[props.resizeMode as string] ?? 'cover';
  const tint = colourOf(props.tintColor);
  const picture = `url('${address}') center/${size} no-repeat`;
  const look = tint ? { background: tint, '-webkit-mask': picture } : { background: picture };
  const blur = props.blurRadius || 0;
  // A browser's blur fades the edges, so they lie outside of the view.
  return `<div style="${css({ ...look, inset: `${-blur}px`, filter: blur && `blur(${blur}px)` })}"></div>`;
}

const FONTS = { ...FONT_FILES, Pretendard: 'node_modules/pretendard/dist/web/variable/woff2/PretendardVariable.woff2' };

const RULES = `${Object.entries(FONTS)
  .map(([name, file]) => `@font-face{font-family:'${name}';font-weight:100 900;src:url(${pathToFileURL(path.resolve(file))})}`)
  .join('')}
*{box-sizing:border-box}
body{margin:0;font-family:Pretendard,sans-serif}
div{position:absolute}
.keyboard{left:0;right:0;bottom:0;background:#ccd0d6}
.box{inset:0;outline:1px dashed #c6a6;outline-offset:-1px}`;

export function draw({ roots, placed, layout, offsets, window, keyboard }: Look, locate: Locate): string {
  // Most views are scrolled out of the window, and would take the browser seconds.
  const drawn = new Set(
    placed
      .filter(({ visible }) => visible.width > 0 && visible.height > 0)
      .flatMap(({ path, view }) => [...path.map(outer => outer.view), view]),
  );

  function inside(view: View, frame: Frame): string {
    const { name, props } = view;
    if (isText(view) || isField(view)) return drawText(view, frame, layout);
    if (isPicture(view)) return drawPicture(view, locate);
    if (name.startsWith('RNSVGSvgView')) return drawGraphic(view);
    if (name.endsWith('Switch'))
      return `<div style="inset:2px;border-radius:20px;background:${(props.on ?? props.value) ? '#3a7' : '#bbb'}"></div>`;
    return /^(RNCWebView|LottieAnimationView|RNLibraryView|RNLargeImageView|PreviewReader)/.test(name) ? '<div class="box"></div>' : '';
  }

  function box({ view, frame, children }: NativeView): string {
    const { x, y } = (isScrolling(view) && offsets.get(view.tag)) || { x: 0, y: 0 };
    const look = css({
      left: frame.x,
      top: frame.y,
      width: frame.width,
      height: frame.height,
      opacity: view.props.opacity === undefined ? null : String(view.props.opacity),
      overflow: clips(view) && 'hidden',
      transform: transformOf(view.props.transform),
      'border-radius': clips(view) && radiusOf(view),
    });
    const surface = surfaceOf(view);
    const content = children
      .filter(child => drawn.has(child.view))
      .map(box)
      .join('');
    return `<div style="${look}">${surface && `<div style="inset:0;${surface}"></div>`}${inside(view, frame)}<div style="left:${-x}px;top:${-y}px;width:100%;height:100%">${content}</div></div>`;
  }

  const size = css({ ...window, overflow: 'hidden', background: 'white' });
  return `<!doctype html><meta charset="utf-8"><style>${RULES}</style><div style="${size}">${roots.map(box).join('')}${keyboard ? `<div class="keyboard" style="top:${keyboard.top}px"></div>` : ''}</div>`;
}
