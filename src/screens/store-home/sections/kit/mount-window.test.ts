/*
 * Checks when followPage mounts a section and when it lets go of it.
 */
import { expect, test } from 'vitest';
import type { PageOffsets } from '../../scrolling/useGenreHomeScrollOffsets';
import { followPage, HOLD_MS } from './mount-window';

/**
 * The section at index 2 spans 5000 to 5331, so in a window of 800 points it is near from (5000 -
 * 800) / 1.5 = 2800 on.
 */
const page = (scrollOffset: number) => ({ scrollOffset, viewableOffsets: [0, 331, 5000, 5331] }) as unknown as PageOffsets;
const AWAY = { isShown: false, at: 0 };

test('mounts a section near the visible area, and keeps it mounted for a while', () => {
  expect(followPage(AWAY, page(0), 2, 800, 1)).toEqual(AWAY);
  const shown = followPage(AWAY, page(3000), 2, 800, 1000);
  expect(shown).toEqual({ isShown: true, at: 1000 });
  expect(followPage(shown, page(0), 2, 800, 1000 + HOLD_MS).isShown).toBe(true);
  expect(followPage(shown, page(0), 2, 800, 1001 + HOLD_MS).isShown).toBe(false);
});

// Index 3 has no following offset, so its bottom falls back to its top.
test('mounts a section without height, since it may need to mount to get one', () => {
  expect(followPage(AWAY, page(0), 3, 800, 1).isShown).toBe(true);
});
