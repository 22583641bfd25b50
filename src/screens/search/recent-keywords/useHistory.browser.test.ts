/*
 * Runs the real hook against the host's storage and checks after each group of calls that the
 * state and the stored list agree.
 */
import { beforeEach, expect, test } from 'vitest';
import { createQueryClient } from '#/store/query-client';
import { Storage } from '#/store/Storage';
import { host } from '#host';
import { runHook } from '#host/testing/run-hook';
import { useHistory } from './useHistory';

beforeEach(() => host.reset());

test('the last five keywords are kept as typed, the latest first, however fast they come', async () => {
  // Stored before the hook mounts, so the first changes have to build on a list that is still
  // being read.
  await Storage.setItem('RECENT_SEARCH_IN_GENRE', ['겨울', 'a']);
  const view = await runHook(createQueryClient(), useHistory);
  const expectHistory = async (...keywords: string[]) => {
    await expect.poll(() => view.current.history).toEqual(keywords);
    await expect.poll(() => Storage.getItem('RECENT_SEARCH_IN_GENRE')).toEqual(keywords);
  };
  // '겨울' is already in the list and moves to the front, while '겨울 ' with its space and 'A' beside
  // 'a' count as keywords of their own.
  for (const keyword of ['A', '겨울 ', '겨울']) view.current.pushHistory(keyword);
  await expectHistory('겨울', '겨울 ', 'A', 'a');
  // The second push makes six keywords, so the oldest, 'a', drops out before '겨울' is removed.
  for (const keyword of ['봄', '여름']) view.current.pushHistory(keyword);
  view.current.removeHistory('겨울');
  await expectHistory('여름', '봄', '겨울 ', 'A');
  view.current.removeHistoryAll();
  await expectHistory();
});
