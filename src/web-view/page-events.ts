import { Analytics } from '#/analytics/Analytics';
import type { EventParams } from '#/analytics/AnalyticsMember';
import { convertLogParamsToFlat } from '#/analytics/parameters';

interface PageEvent {
  screenName?: string;
  action?: string;
  target?: string;
  params?: EventParams | null;
}

/** Counts what a page reports, under the screen name that it gives. `caller` is who answers for the parameters. */
export function logPageEvent(event: unknown, caller?: string): void {
  const { screenName, action, target, params } = (event ?? {}) as PageEvent;
  if (!screenName || !action || !target) return;
  Analytics.logEvent(screenName, action, target, convertLogParamsToFlat(params ?? {}, caller ?? screenName));
}
