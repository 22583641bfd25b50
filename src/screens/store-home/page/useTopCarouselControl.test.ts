/*
 * Records the commands sent to two carousels as they register and as the visible section changes.
 */
import { expect, test } from 'vitest';
import type { ViewableSection } from '../scrolling/viewable-sections';
import { carouselControl } from './useTopCarouselControl';

const seeing = (...ids: number[]) => [1, 2].map(id => ({ isViewable: ids.includes(id), section: { id } })) as ViewableSection[];

test('each carousel of a page plays only while it is visible', () => {
  const control = carouselControl();
  const told: string[] = [];
  const handleOf = (id: number) => ({ handleAutoplay: (command: string) => told.push(`${command} ${id}`), handleViewable: () => {} });
  control.register(1, handleOf(1), seeing(1), true);
  control.register(2, handleOf(2), seeing(1), true);
  expect(told.splice(0)).toEqual(['start 1', 'stop 2']);
  control.follow(seeing(1));
  control.follow(seeing(2));
  // Repeating the list must send nothing, since both carousels are already in the right state.
  control.follow(seeing(2));
  expect(told.splice(0)).toEqual(['stop 1', 'start 2']);
  // Section 2 is visible here, but on an unfocused page it is stopped nevertheless.
  control.register(2, handleOf(2), seeing(2), false);
  expect(told).toEqual(['stop 2']);
});
