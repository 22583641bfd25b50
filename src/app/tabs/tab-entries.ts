import type { TabBarRouteName } from '#/base/route-names';
import { TabBarName } from '#/models/store-home/genres';
import { type ImageAsset, Images } from '#/ui/images';

interface TabEntry {
  label: string;
  on: ImageAsset;
  off: ImageAsset;
}

export const TAB_ENTRIES: Readonly<Record<TabBarRouteName, TabEntry>> = {
  Library: { label: TabBarName.Library, on: Images.iconTabBarLibraryOn, off: Images.iconTabBarLibraryOff },
  ContentsSearch: { label: TabBarName.ContentsSearch, on: Images.iconTabBarSearchOn, off: Images.iconTabBarSearchOff },
  GenreHome: { label: TabBarName.GenreHome, on: Images.iconTabBarHomeOn, off: Images.iconTabBarHomeOff },
  NotificationCenter: {
    label: TabBarName.NotificationCenter,
    on: Images.iconTabBarNotificationOn,
    off: Images.iconTabBarNotificationOff,
  },
  ZeDare: { label: TabBarName.ZeDare, on: Images.iconTabBarMyOn, off: Images.iconTabBarMyOff },
};
