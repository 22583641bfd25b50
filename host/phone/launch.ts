import { asked } from './address';
import { remembered } from './memory';

/** What the host app remembers for the next start. */
export const launch = remembered<{ lastTabBar?: string; lastShownLibraryTabIndex?: number }>('launch', {});

const tab = asked.get('tab');
if (tab) launch.set({ ...launch.get(), lastTabBar: tab });
