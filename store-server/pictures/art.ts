import { underWhite } from './colour.ts';
import { subjectOf } from './stories.ts';

/** The pictures that the store home's sections are made of. */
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
 * Where the picture host has the picture of a work, by its code, or of an event or a menu entry, by its name;
 * and the ground colour that the app's gradients and cards take.
 */
export function artOf(shape: Shape, subject: number | string): { path: string; color: string } {
  const found = subjectOf(subject);
  if (!found) throw new Error(`There is no work ${subject} to draw`);
  return { path: `/art/${shape}/${encodeURIComponent(subject)}`, color: underWhite(found.palette) };
}
