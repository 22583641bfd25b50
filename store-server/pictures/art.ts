import { workByCode, type Work } from '../catalogue/works.ts';
import { eventByName, type Event } from './others.ts';
import { paletteOf } from './covers.ts';
import { underWhite } from './colour.ts';
import { PALETTES, type Palette } from './palettes.ts';

/** The pictures that the store home's sections are made of. */
export const SHAPES = [
  'cover',
  'banner',
  'banner-wide',
  'carousel-ground',
  'carousel-figure',
  'original',
  'title',
  'menu',
  'event',
  'gradient',
] as const;

export type Shape = (typeof SHAPES)[number];

/** What a picture is about: a work, or an event or a menu entry of that name. */
export interface Subject {
  name: string;
  work?: Work;
  event?: Event;
  palette: Palette;
}

export function subjectOf(subject: number | string): Subject | null {
  if (typeof subject === 'string') {
    const event = eventByName(subject);
    return { name: subject, event, palette: PALETTES[event.tone][0]! };
  }
  const work = workByCode(subject);
  return work ? { name: work.title, work, palette: paletteOf(work) } : null;
}

/** Where the picture host has it, and the ground colour that the app's gradients and cards take. */
export function artOf(shape: Shape, subject: number | string): { path: string; color: string } {
  const found = subjectOf(subject);
  if (!found) throw new Error(`There is no work ${subject} to draw`);
  return { path: `/art/${shape}/${encodeURIComponent(subject)}`, color: underWhite(found.palette) };
}
