/*
 * Maps each tab's route name to its screen, label and pair of icons, for both the navigator and
 * the bar. `GenreHome` is imported directly, so its code loads with this module, while the other
 * screens go through `later`.
 */
import type { ComponentType } from 'react';
import type { TabBarRouteName } from '#/base/route-names';
import { TabBarName } from '#/models/store-home/genres';
import { GenreHome } from '#/screens/store-home/GenreHome';
import { type ImageAsset, Images } from '#/ui/images';
import { later } from '../navigation/later';

interface TabEntry {
  component: ComponentType;
  label: string;
  on: ImageAsset;
  off: ImageAsset;
}

/**
 * The `Record` type makes a tab without an entry a compile error. `later` is called here, once per
 * tab, because a component created during render would be a new type each time and lose its state.
 */
export const TAB_ENTRIES: Readonly<Record<TabBarRouteName, TabEntry>> = {
  Library: { component: later('Library'), label: TabBarName.Library, on: Images.iconTabBarLibraryOn, off: Images.iconTabBarLibraryOff },
  ContentsSearch: {
    component: later('ContentsSearch'),
    label: TabBarName.ContentsSearch,
    on: Images.iconTabBarSearchOn,
    off: Images.iconTabBarSearchOff,
  },
  GenreHome: { component: GenreHome, label: TabBarName.GenreHome, on: Images.iconTabBarHomeOn, off: Images.iconTabBarHomeOff },
  NotificationCenter: {
    component: later('NotificationCenter'),
    label: TabBarName.NotificationCenter,
    on: Images.iconTabBarNotificationOn,
    off: Images.iconTabBarNotificationOff,
  },
  ZeDare: { component: later('ZeDare'), label: TabBarName.ZeDare, on: Images.iconTabBarMyOn, off: Images.iconTabBarMyOff },
};
