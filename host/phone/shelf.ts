import { emit } from '../native/modules';
import { launch } from './launch';
import { state } from './memory';

/** The library's tabs: recently read, shelf, purchased, followed. The app renders the first and the last. */
export const LIBRARY_TABS = ['최근 본', '책장', '구매 목록', '관심 작품'];
export const SHELF = 1;
const PURCHASES = 2;
export const isDrawnByApp = (tab: number) => tab !== SHELF && tab !== PURCHASES;

/** The selected tab survives restarts of the app. */
export const shelfTab = () => launch.get().lastShownLibraryTabIndex ?? 0;
/** Number of requests to scroll the selected tab to its top. */
export const shelfScrolls = state(0);

/** Selects a tab. The app is notified of every press, even on the selected tab. */
export function showLibraryTab(tab: number): void {
  launch.set({ ...launch.get(), lastShownLibraryTabIndex: tab });
  emit('RNLibraryManager', 'magicViewVisibleUpdateRequired', isDrawnByApp(tab));
  emit('RNLibraryManager', 'libraryTabChanged', tab);
}

export function scrollShelfToTop(tab: number): void {
  if (tab === shelfTab()) shelfScrolls.set(shelfScrolls.get() + 1);
}
