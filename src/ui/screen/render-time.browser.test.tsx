/*
 * Runs the render-time hooks and reads their results from the query cache. One test lets the
 * cache's clean-up time pass, the other sets the clock by hand and takes a screen through start,
 * layout and finish.
 */
import { useEffect } from 'react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { Logger } from '#/base/Logger';
import { createQueryClient, queryClient } from '#/store/query-client';
import { QueryKey } from '#/store/QueryKey';
import { host } from '#host';
import { render } from '#host/testing/render';
import { runHook } from '#host/testing/run-hook';
import { useNotifyRender, useNotifyRenderFinishedCallback, useNotifyRenderStarted } from './render-time';

beforeEach(() => {
  host.reset();
  vi.restoreAllMocks();
});

test('a render is measured whenever it starts and ends', async () => {
  const client = createQueryClient();
  const { current: tracking } = await runHook(client, useNotifyRender);
  // Must come before the start is noted, so that a clean-up timer set for that entry would be a
  // fake one.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  tracking.notifyRenderStarted('library');
  // By default, the cache drops what no component observes after 5 minutes.
  vi.advanceTimersByTime(600_000);
  // If the entry had been dropped, its status would read as idle and no result would be written.
  tracking.notifyRenderFinished('library');
  expect(client.getQueryData(QueryKey.PerformanceResults)).toMatchObject({ renderKey: 'library' });
});

test('a screen’s render time runs from its last start to the first layout of its content', () => {
  const error = vi.spyOn(Logger, 'error').mockImplementation(() => {});
  const now = vi.spyOn(Date, 'now').mockReturnValue(1000);
  let tracking!: ReturnType<typeof useNotifyRender> & { finish: () => void };
  function Screen({ condition }: { condition: boolean }) {
    useNotifyRenderStarted('library');
    const notify = useNotifyRender();
    const finish = useNotifyRenderFinishedCallback({ condition, key: 'library', postfix: 'logged_in' });
    // Runs after every render, so `tracking.finish` belongs to the newest one and sees its
    // `condition`.
    useEffect(() => void (tracking = { ...notify, finish }));
    return null;
  }
  const result = () => queryClient.getQueryData(QueryKey.PerformanceResults);
  render(<Screen condition={false} />);
  // Nothing started `other`, which logs the one error. `finish` logs nothing, as its false
  // `condition` makes it return first.
  tracking.notifyRenderFinished('other');
  tracking.finish();
  expect([result(), error.mock.calls.length]).toEqual([undefined, 1]);

  now.mockReturnValue(1200);
  // A second start is logged but still resets the time to 1200, so the finish at 1500 gives 300,
  // not 500.
  tracking.notifyRenderStarted('library');
  expect(error).toHaveBeenLastCalledWith('[Performance] already started tracking performanceKey: library');
  render(<Screen condition />);
  now.mockReturnValue(1500);
  tracking.finish();
  expect(result()).toEqual({ renderKey: 'library+logged_in', renderTime: 300 });
  // The callback reports once per mounted component, so the next finish is ignored; otherwise the
  // result would become 9000 - 1500 = 7500.
  tracking.notifyRenderStarted('library');
  now.mockReturnValue(9000);
  tracking.finish();
  expect(result()).toEqual({ renderKey: 'library+logged_in', renderTime: 300 });
});
