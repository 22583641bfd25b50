import type { Section } from '../scene.ts';

/** A sub-tab of the store home, or a page that banners and deep links open. */
export interface Page {
  /** Name in the address of the page's view. */
  name: string;
  title: string;
  layout: 'Recommendation' | 'Original' | 'Daily' | 'General';
  sections: readonly Section[];
}

export interface Tab {
  title: string;
  pages: readonly Page[];
}
