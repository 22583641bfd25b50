import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useEffect, useLayoutEffect, useMemo, useRef } from 'react';
import { Logger } from '#/base/Logger';
import { familyOf, QueryKey } from '#/store/QueryKey';

/** Screens' render times: a screen marks the start, its loaded content the finish; the root reports each result. */

const RenderTrackingStatus = { idle: 0, started: 1, finished: 2 } as const;
type Tracking = { status: (typeof RenderTrackingStatus)[keyof typeof RenderTrackingStatus]; time: number };

function trackRenders(client: QueryClient) {
  // No component observes these entries, so the cache would drop them after 5 minutes.
  client.setQueryDefaults(familyOf(QueryKey.PerformanceTrackingStatus()), { gcTime: Infinity });
  const read = (key: string): Tracking =>
    client.getQueryData(QueryKey.PerformanceTrackingStatus(key)) ?? { status: RenderTrackingStatus.idle, time: Date.now() };
  const write = (key: string, status: Tracking['status']) =>
    client.setQueryData<Tracking>(QueryKey.PerformanceTrackingStatus(key), { status, time: Date.now() });

  return {
    isRenderStarted: (key: string) => read(key).status === RenderTrackingStatus.started,

    notifyRenderStarted(key: string) {
      if (read(key).status === RenderTrackingStatus.started) {
        Logger.error(`[Performance] already started tracking performanceKey: ${key}`);
      }
      write(key, RenderTrackingStatus.started);
    },

    /** The postfix tells variants of one screen apart. */
    notifyRenderFinished(key: string, postfix?: string) {
      const { status, time } = read(key);
      if (status === RenderTrackingStatus.finished) return;
      if (status === RenderTrackingStatus.idle) {
        Logger.error(`[Performance] notifyRenderFinished on idle status::performanceKey: ${key}, postfix: ${postfix}`);
        return;
      }
      const renderKey = postfix ? `${key}+${postfix}` : key;
      client.setQueryData(QueryKey.PerformanceResults, { renderKey, renderTime: Date.now() - time });
      write(key, RenderTrackingStatus.finished);
    },
  };
}

export function useNotifyRender() {
  const client = useQueryClient();
  return useMemo(() => trackRenders(client), [client]);
}

export function useNotifyRenderStarted(key: string) {
  const { notifyRenderStarted } = useNotifyRender();
  // A layout effect, since content that is there at once may be laid out before other effects run.
  useLayoutEffect(() => notifyRenderStarted(key), [key, notifyRenderStarted]);
}

interface Finish {
  condition?: boolean;
  key: string;
  postfix?: string;
}

/** The `onLayout` of a screen's loaded content: its first layout ends the measurement. */
export function useNotifyRenderFinishedCallback({ condition = true, key, postfix }: Finish) {
  const { notifyRenderFinished } = useNotifyRender();
  const isReported = useRef(false);
  return () => {
    if (!condition || isReported.current) return;
    isReported.current = true;
    notifyRenderFinished(key, postfix);
  };
}

/** Ends the measurement after the first render with a true `condition`. */
export function useNotifyRenderFinishedEffect({ condition = true, key, postfix }: Finish): void {
  const { notifyRenderFinished } = useNotifyRender();
  const isReported = useRef(false);
  useEffect(() => {
    const timer = setTimeout(() => {
      if (!condition || isReported.current) return;
      isReported.current = true;
      notifyRenderFinished(key, postfix);
    }, 0);
    return () => clearTimeout(timer);
  }, [condition, key, notifyRenderFinished, postfix]);
}
