/*
 * Sorts a window's width into one of three layouts and adds the result to the window's data as
 * three flags, exactly one of which is true.
 */
import { Dimensions } from 'react-native';
import type { HostWindow } from '#/bridges/host-contract';
import { SCREEN_LAYOUT_LARGE_LOWER_BOUND, SCREEN_LAYOUT_REGULAR_LOWER_BOUND, ScreenLayout } from '#/bridges/ScreenBridge';

export interface WindowInfo extends HostWindow {
  deviceRotation?: unknown;
  isCompactLayout: boolean;
  isRegularLayout: boolean;
  isLargeLayout: boolean;
}

export function getScreenLayout(width: number): ScreenLayout {
  // The bounds are inclusive and the larger one is tested first, so a width equal to a bound
  // belongs to the wider layout.
  if (width >= SCREEN_LAYOUT_LARGE_LOWER_BOUND) return ScreenLayout.LARGE;
  return width >= SCREEN_LAYOUT_REGULAR_LOWER_BOUND ? ScreenLayout.REGULAR : ScreenLayout.COMPACT;
}

const buildScreenLayout = ({ width }: { width: number }) => getScreenLayout(width);

/**
 * The flags are written after the spread, so an earlier result can be passed in with a new width
 * and its old flags are replaced. The other fields pass through unchanged.
 */
export function buildWindowInfo<Window extends HostWindow>(window: Window): Window & WindowInfo {
  const layout = buildScreenLayout(window);
  return {
    ...window,
    isCompactLayout: layout === ScreenLayout.COMPACT,
    isRegularLayout: layout === ScreenLayout.REGULAR,
    isLargeLayout: layout === ScreenLayout.LARGE,
  };
}

/** Returns the toolkit's window size, for code outside components. */
export const getScreenInfo = () => Dimensions.get('window');
