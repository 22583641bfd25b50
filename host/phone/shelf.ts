import { emit } from '../native/modules';
import { launch } from './launch';
import { state } from './memory';

/** The library's tabs: recently read, shelf, purchased, followed. The app itself draws the first and the last. */
export const LIBRARY_TABS = ['최근 본', '책장', '구매 목록', '관심 작품'];
const isDrawnByApp = (tab: number) => tab === 0 || tab === 3;

export const shelfTab = state(launch.get().lastShownLibraryTabIndex ?? 0);
/** Counts the requests to scroll the tab in front to its top. */
export const shelfScrolls = state(0);

/** Every press is reported, also one on the tab in front. */
export function showLibraryTab(tab: number): void {
  shelfTab.set(tab);
  launch.set({ ...launch.get(), lastShownLibraryTabIndex: tab });
  emit('RNLibraryManager', 'magicViewVisibleUpdateRequired', isDrawnByApp(tab));
  emit('RNLibraryManager', 'libraryTabChanged', tab);
}

export function scrollShelfToTop(tab: number): void {
  if (tab === shelfTab.get()) shelfScrolls.set(shelfScrolls.get() + 1);
}
