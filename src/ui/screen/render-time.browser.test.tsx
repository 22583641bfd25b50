import { useEffect } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { Logger } from '#/base/Logger';
import { queryClient } from '#/store/query-client';
import { QueryKey } from '#/store/QueryKey';
import { host } from '#host';
import { render } from '#host/testing/render';
import { useNotifyRender, useNotifyRenderFinishedCallback, useNotifyRenderStarted } from './render-time';

beforeEach(() => {
  host.reset();
  vi.restoreAllMocks();
});

test('a screen’s render time runs from its last start to the first layout of its content', () => {
  const error = vi.spyOn(Logger, 'error').mockImplementation(() => {});
  const now = vi.spyOn(Date, 'now').mockReturnValue(1000);
  let tracking!: ReturnType<typeof useNotifyRender> & { finish: () => void };
  function Screen({ condition }: { condition: boolean }) {
    useNotifyRenderStarted('library');
    const notify = useNotifyRender();
    const finish = useNotifyRenderFinishedCallback({ condition, key: 'library', postfix: 'logged_in' });
    useEffect(() => void (tracking = { ...notify, finish }));
    return null;
  }
  const result = () => queryClient.getQueryData(QueryKey.PerformanceResults);
  render(<Screen condition={false} />);
  tracking.notifyRenderFinished('other');
  tracking.finish();
  expect([result(), error.mock.calls.length]).toEqual([undefined, 1]);

  now.mockReturnValue(1200);
  tracking.notifyRenderStarted('library');
  expect(error).toHaveBeenLastCalledWith('[Performance] already started tracking performanceKey: library');
  render(<Screen condition />);
  now.mockReturnValue(1500);
  tracking.finish();
  expect(result()).toEqual({ renderKey: 'library+logged_in', renderTime: 300 });
  tracking.notifyRenderStarted('library');
  now.mockReturnValue(9000);
  tracking.finish();
  expect(result()).toEqual({ renderKey: 'library+logged_in', renderTime: 300 });
});
