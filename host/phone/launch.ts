import { asked } from './address';
import { remembered } from './memory';

/** Values that the host passes to the app at its next start. */
export const launch = remembered<{ lastTabBar?: string; lastShownLibraryTabIndex?: number }>('launch', {});

const tab = asked.get('tab');
if (tab) launch.set({ ...launch.get(), lastTabBar: tab });
