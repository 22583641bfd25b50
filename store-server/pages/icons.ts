/*
 * Builds small inline SVG icons that take the surrounding text colour and are hidden from screen
 * readers, so an icon-only button needs its own label.
 */
import { Markup } from './html.ts';

const icon = (path: string) =>
  new Markup(
    `<svg width="20" height="20" viewBox="0 0 20 20" fill="none" stroke="currentColor" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round" aria-hidden="true"><path d="${path}"/></svg>`,
  );

export const ICONS = {
  close: icon('M5 5l10 10M15 5L5 15'),
  forward: icon('M8 4.500l5.500 5.500L8 15.500'),
  check: icon('M4 10.500l4.200 4L16 6'),
};
