import { Analytics } from '#/analytics/Analytics';
import type { EventParams } from '#/analytics/AnalyticsMember';
import { convertLogParamsToFlat } from '#/analytics/parameters';

interface PageEvent {
  screenName?: string;
  action?: string;
  target?: string;
  params?: EventParams | null;
}

/** Reports a page's event under the screen name that the page gives. Error reports name `caller`. */
export function logPageEvent(event: unknown, caller?: string): void {
  const { screenName, action, target, params } = (event ?? {}) as PageEvent;
  if (!screenName || !action || !target) return;
  Analytics.logEvent(screenName, action, target, convertLogParamsToFlat(params ?? {}, caller ?? screenName));
}
