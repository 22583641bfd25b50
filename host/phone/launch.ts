import { remembered } from './memory';

/** What the host app remembers for the next start. */
export const launch = remembered<{ lastTabBar?: string; lastShownLibraryTabIndex?: number }>('launch', {});
