import { QueryObserver, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { QueryKey } from '#/store/QueryKey';
import { Storage } from '#/store/Storage';

interface PerformanceResult {
  renderKey: string;
  renderTime: number;
}

/** Placeholder until a render time is measured, and after the cache was reset. */
const idle: PerformanceResult = { renderKey: 'idle', renderTime: 0 };

export function useReportPerformance() {
  const queryClient = useQueryClient();
  useEffect(() => {
    const observer = new QueryObserver<PerformanceResult>(queryClient, {
      queryKey: QueryKey.PerformanceResults,
      enabled: false,
      initialData: idle,
      staleTime: Infinity,
      notifyOnChangeProps: ['data'],
    });
    return observer.subscribe(({ data, isSuccess }) => {
      if (isSuccess && data.renderKey && data !== idle) {
        Analytics.logPerformance({ renderKey: data.renderKey, renderTime: data.renderTime });
      }
    });
  }, [queryClient]);
}

export function useReportTotalViewCountIfPossible() {
  useEffect(() => {
    void Storage.getItem<boolean>('USE_REPORT_TOTAL_VIEW_COUNT').then(isOn => {
      ScreenBridge.setReportTotalViewCount(isOn ?? false);
    });
  }, []);
}
