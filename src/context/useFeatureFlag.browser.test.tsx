/*
 * Checks that reading a flag sends one request however many components read it, and that a 404
 * from the server still ends the query as a success.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { FlagKey } from '#/api/feature-flags';
import { useFeatureFlag } from '#/context/useFeatureFlag';
import { queryClient } from '#/store/query-client';
import { QueryKey } from '#/store/QueryKey';
import { host } from '#host';
import { render } from '#host/testing/render';

beforeEach(() => {
  host.reset();
  vi.restoreAllMocks();
});

test('reports a flag once when it is read, even if the server doesn’t know it', async () => {
  await host.store.answer({ path: `/v2/feature-flag/${FlagKey.AppContentsHomePreview}` }, { status: 404 });
  const Reader = () => useFeatureFlag(FlagKey.AppContentsHomePreview);
  render(<Reader />);
  await expect.poll(() => queryClient.getQueryState(QueryKey.FeatureFlag(FlagKey.AppContentsHomePreview))?.status).toBe('success');
  // Two more readers mount after the query has settled. Its infinite stale time makes them share
  // the cached result, so the count stays at one.
  render([<Reader key="1" />, <Reader key="2" />]);
  const requests = await host.store.requests();
  expect(requests.filter(({ path }) => path.startsWith('/v2/feature-flag/'))).toHaveLength(1);
});
