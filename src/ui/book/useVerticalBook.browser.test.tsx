import { NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { expect, test, vi } from 'vitest';
import { Analytics } from '#/analytics/Analytics';
import { ActionSheetHandler } from '#/ui/action-sheet/ActionSheetHandler';
import { render } from '#host/testing/render';
import type { VerticalBookSortType } from './book-sort';
import { useVerticalBook } from './useVerticalBook';

test.each<[string, VerticalBookSortType | undefined, string[], string | undefined, string]>([
  ['Collection', undefined, ['인기순', '별점순', '최신순', '등록순'], '인기순', 'rating'],
  ['Serial', 'sequential', ['최신순', '등록순'], '등록순', 'sequential'],
])('a %s list sorted by %s offers its sort orders and applies the chosen one', async (type, sortType, items, selectedItem, value) => {
  const logEvent = vi.spyOn(Analytics, 'logEvent').mockImplementation(() => undefined as never);
  const show = vi.spyOn(ActionSheetHandler, 'showActionSheet').mockImplementation(() => {});
  const setSortType = vi.fn();
  const scrollToOffset = vi.fn();
  function Orders() {
    const { listRef, onPressOrder } = useVerticalBook({ screenName: 'list', setSortType, sortType, type });
    useEffect(() => {
      listRef.current = { scrollToOffset } as never;
      onPressOrder();
    }, [listRef, onPressOrder]);
    return null;
  }
  render(
    <NavigationContainer key={type}>
      <Orders />
    </NavigationContainer>,
  );
  await expect.poll(() => show.mock.lastCall?.[0]).toMatchObject({ items, selectedItem, screenName: 'list' });
  show.mock.lastCall![0].onPressItem(items[1]!, 1);
  expect(setSortType).toHaveBeenCalledExactlyOnceWith(value);
  expect(logEvent).toHaveBeenLastCalledWith('list', 'select', 'sort', { type: type.toLowerCase(), value });
  await expect.poll(() => scrollToOffset.mock.calls).toEqual([[{ animated: false, offset: 0 }]]);
});
