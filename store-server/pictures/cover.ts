import type { Work } from '../catalogue/works.ts';
import { iconFor } from './icons.ts';
import { drawBlock, drawLine, setBlock, setPoster, widthOf, type Block, type Face, type Lettering } from './lettering.ts';
import { paletteOf } from './palettes.ts';
import { castOf, type Story } from './people/cast.ts';
import type { Person } from './people/person.ts';
import { gradient, rect, type Canvas } from './shapes.ts';

export interface Cover extends Canvas {
  title: string;
  /** Text after a colon in the work's title. */
  subtitle: string;
  by: string;
  /** Icon of a thing that the title mentions. */
  icon: string | null;
  cast: readonly [Person, Person];
  /**
   * Upper and lower limit of the lettering. The app puts badges along the foot, and a mark in an upper corner of adult
   * and exclusive works.
   */
  head: number;
  foot: number;
}

export type Design = (cover: Cover) => string;

export const MARGIN = 42;
const BADGES = 1 / 6;
const MARKS = 0.16;

const bylineOf = ({ authors: [first, ...others] }: Work) => (others.length ? `${first!.name} · ${others[0]!.name}` : first!.name);

export const storyOf = (work: Work): Story => ({ title: work.title, tone: work.category.tone, palette: paletteOf(work), seed: work.code });

/** Data for a cover design. `mark` is a volume's number, which is added to the title. */
export function coverFor(work: Work, canvas: Canvas, mark = ''): Cover {
  const [title = '', subtitle = ''] = work.title.split(': ');
  return {
    ...canvas,
    title: title + mark,
    subtitle,
    by: bylineOf(work),
    icon: iconFor(work.title),
    cast: castOf(storyOf(work)),
    head: work.isAdult || work.isExclusive ? Math.round(canvas.height * MARKS) : MARGIN,
    foot: Math.floor(canvas.height * (1 - BADGES)) - 8,
  };
}

export const fillAll = ({ width, height }: Canvas, colour: string) => rect(0, 0, width, height, colour);

interface Setting extends Partial<Omit<Lettering, 'size'>> {
  face: Face;
  /** Vertical alignment of the lettering. */
  anchor?: 'top' | 'middle' | 'bottom';
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
  largest?: number;
  /** Whether each line fills the width. */
  isPoster?: boolean;
  lead?: number;
  /** Highlight colours that the lines use in turn. */
  marks?: readonly string[];
}

const BYLINE = 46;
const SUBTITLE = 30;

/** Title, subtitle and author, as large as they fit. */
export function drawTitle(cover: Cover, setting: Setting) {
  const { title, subtitle, by, palette, width } = cover;
  const { face, anchor = 'top', top = cover.head, bottom = cover.foot, left = MARGIN, right = width - MARGIN } = setting;
  const { largest = 112, isPoster = false, lead, align = 'left', fill = palette.ink, tracking = 0, edge } = setting;
  const room = { width: right - left, height: bottom - top - BYLINE, largest };
  const small = subtitle ? setBlock(subtitle, 'sans', { width: room.width, height: room.height * 0.3, largest: SUBTITLE }, 0, 1.35) : null;
  const smallHigh = small ? small.height + 18 : 0;
  const box = { ...room, height: room.height - smallHigh };
  const block = isPoster ? setPoster(title, face, box, lead) : setBlock(title, face, box, tracking, lead);
  const high = block.height + smallHigh + BYLINE;
  const y = anchor === 'top' ? top : anchor === 'bottom' ? bottom - high : (top + bottom - high) / 2;
  const x = { left, center: (left + right) / 2, right }[align];
  return (
    (setting.marks ? drawMarks(block, x, y, face, tracking, setting.marks) : '') +
    drawBlock(block, x, y, { face, fill, align, tracking, edge, opacity: setting.opacity }) +
    (small ? drawBlock(small, x, y + block.height + 14, { face: 'sans', fill, align, opacity: 0.9 }) : '') +
    drawLine(by, x, y + high - 10, { face: 'sans', size: 21, fill, align, opacity: 0.8 })
  );
}

function drawMarks({ lines, sizes, lead }: Block, x: number, y: number, face: Face, tracking: number, colours: readonly string[]) {
  return lines
    .map((text, index) => {
      const size = sizes[index]!;
      return rect(
        x - 14,
        y + size * (index * lead + 0.42),
        widthOf(text, face, tracking) * size + 28,
        size * 0.62,
        colours[index % colours.length]!,
      );
    })
    .join('');
}

/** Draws a gradient behind lettering at the foot or the head, from transparent to the colour. */
export const footShade = ({ width, height }: Canvas, colour: string, from = 0.5, strength = 0.95) =>
  gradient('foot-shade', [
    [0, colour, 0],
    [0.45, colour, strength * 0.8],
    [1, colour, strength],
  ]) + rect(0, height * from, width, height * (1 - from) + 1, 'url(#foot-shade)');

export const headShade = ({ width, height }: Canvas, colour: string, to = 0.5, strength = 0.8) =>
  gradient('head-shade', [
    [0, colour, strength],
    [1, colour, 0],
  ]) + rect(0, 0, width, height * to, 'url(#head-shade)');
