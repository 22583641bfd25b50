import { underWhite } from './colour.ts';
import { subjectOf } from './stories.ts';

/** Kinds of picture in the store home's sections. */
export const SHAPES = [
  'cover',
  'banner',
  'banner-wide',
  'carousel-ground',
  'carousel-figure',
  'original',
  'original-2',
  'tall',
  'tall-2',
  'title',
  'menu',
  'event',
  'gradient',
] as const;

export type Shape = (typeof SHAPES)[number];

/**
 * Address of a picture, and the ground colour for the app's gradients and cards. `subject` is a work's code, or the
 * name of an event or a menu entry.
 */
export function artOf(shape: Shape, subject: number | string): { path: string; color: string } {
  const found = subjectOf(subject);
  if (!found) throw new Error(`There is no work ${subject} to draw`);
  return { path: `/art/${shape}/${encodeURIComponent(subject)}`, color: underWhite(found.palette) };
}
