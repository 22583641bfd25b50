import { buildAgeFilter, buildAgeRange } from '#/base/price-and-count-text';
import { generateVerticalScrollWithOptionedTabFilterKey as keyOf } from '#/models/store-home/optioned-tab-url';
import type { DefaultableTabOption, TabOption } from '#/models/store-home/sections';

/** Returns the default option, or else the first. `undefined` only without options. */
export const pickDefault = (options: readonly DefaultableTabOption[]): DefaultableTabOption | undefined =>
  options.find(({ isDefaultValue }) => isDefaultValue) ?? options[0];

/** Returns the chosen order if the tab offers it, or else the default. */
export const keepOrder = (options: readonly DefaultableTabOption[], chosen: string | undefined): DefaultableTabOption | undefined =>
  options.find(({ value }) => value === chosen) ?? pickDefault(options);

/** Selects or clears a filter. "Only these" and "without these" exclude each other. */
export function toggleFilter(selected: readonly string[], { param, value }: TabOption): string[] {
  const key = keyOf({ param, value });
  if (selected.includes(key)) return selected.filter(other => other !== key);
  const counterpart = keyOf({ param, value: Number(value) === 0 ? '1' : '0' });
  return [...selected.filter(other => other !== counterpart), key];
}

interface Reader {
  birthYear?: number | null;
  gender?: string | null;
  currentYear: number;
  /** The tab last chosen, if the section remembers it. */
  storedTab?: string;
}

/**
 * Returns the index of the tab to start with: the last chosen, the one for the user's age and gender, or the default.
 * -1 without tabs.
 */
export function findFirstTab(tabs: readonly DefaultableTabOption[], { birthYear, currentYear, gender, storedTab }: Reader): number {
  const ownAge = buildAgeFilter(buildAgeRange(birthYear ?? currentYear, currentYear), gender);
  const found =
    tabs.find(({ displayName }) => displayName === storedTab) ??
    tabs.find(({ displayName }) => displayName === ownAge) ??
    pickDefault(tabs);
  return found ? tabs.indexOf(found) : -1;
}

/** Returns the scroll offset that shows a tab with space beside it. `undefined` if the row needn't scroll. */
export function revealTab({ width, x }: { x: number; width: number }, offset: number, visibleWidth: number): number | undefined {
  const left = x - width * 0.5;
  const right = x + width * 1.5;
  const end = offset + visibleWidth;
  if (left >= offset && right <= end) return undefined;
  return Math.max(0, Math.abs(offset - left) < Math.abs(end - right) ? left : right - visibleWidth);
}
