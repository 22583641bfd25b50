import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { getView } from '#/api/store-home-views';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { buildSections, type OptionedTabSection } from '#/models/store-home/sections';
import { Storage } from '#/store/Storage';
import { host } from '#host';
import { render } from '#host/testing/render';
import { VerticalScrollWithOptionedTab } from './VerticalScrollWithOptionedTab';

const VIEW_ID = 7;

/** Tab, order and filter of each request for the book list. */
const asked = async () =>
  (await host.store.requests()).flatMap(({ path, query }) =>
    path === '/v2/book-list' ? [[query.audience, query.order, query.complete].filter(Boolean).join(' ')] : [],
  );

async function draw(change: (section: OptionedTabSection) => OptionedTabSection = section => section) {
  host.reset();
  await Storage.removeItem('GENRE_HOME_VERTICAL_SCROLL_WITH_OPTIONED_TAB_MAP');
  const answer = await getView('/v2/views/webtoon-ranking?camel_case=true');
  const log = vi.fn();
  await host.store.clearRequests();
  render(
    <VerticalScrollWithOptionedTab
      logDetailTab={log}
      logFilter={log}
      logOrder={log}
      section={change(buildSections(answer!.data.view.resources)[0] as OptionedTabSection)}
      viewId={VIEW_ID}
      viewport={{ height: 600, lowerThreshold: 600, upperThreshold: 0 }}
      onLayout={vi.fn()}
      onPressBook={vi.fn()}
    />,
  );
  return log;
}

test('a link to the page always reloads its list, with the default tab and order and no filters', async () => {
  const log = await draw();
  await expect.poll(asked).toEqual(['all weekly']);
  await page.getByRole('tab', { name: '10대 남성' }).click();
  await page.getByRole('button', { name: '필터' }).click();
  await page.getByRole('checkbox', { name: '완결작만' }).click();
  await expect.poll(asked).toEqual(['all weekly', 'm10 weekly', 'm10 weekly 1']);
  expect(log.mock.calls.map(([params]) => params)).toEqual([
    { currentDetailTab: '전체', detailTab: '10대 남성', filter: '', index: 2, order: '주간' },
    { actionType: 'list', currentFilter: '', detailTab: '10대 남성', order: '주간' },
    { actionType: 'filter', currentFilter: '', detailTab: '10대 남성', filter: '완결작만', include: 1, order: '주간' },
  ]);

  await host.store.clearRequests();
  ScreenBridge.emitGenreHomeVerticalScrollWithOptionedTabChanged('');
  ScreenBridge.emitGenreHomeVerticalScrollWithOptionedTabChanged(String(VIEW_ID));
  await expect.poll(asked).toEqual(['all weekly']);
  await expect.element(page.getByRole('tab', { name: '전체' })).toHaveAttribute('aria-selected', 'true');
  ScreenBridge.emitGenreHomeVerticalScrollWithOptionedTabChanged(String(VIEW_ID));
  await expect.poll(asked).toEqual(['all weekly', 'all weekly']);
});

test.each([
  ['tabs', { detailTabList: [] }],
  ['orders', { orderListMap: {} }],
])('a list without %s is empty', async (_, missing) => {
  await draw(section => ({ ...section, ...missing }));
  await expect.element(page.getByText('필터에 해당하는 작품이 없습니다.')).toBeVisible();
  expect(await asked()).toEqual([]);
});
