import { type ComponentProps, useEffect, useRef } from 'react';
import type { ProductsSortType } from '#/api/product-list-params';
import { OpenFrom } from '#/bridges/LibraryBridge';
import type { DownloadedItem } from '#/bridges/host-contract';
import { useEffectEvent } from '#/hooks/useEffectEvent';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { useReturnToScreen } from '#/hooks/useReturnToScreen';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useUserIdx } from '#/models/account/useUserIdx';
import type { MagicBook } from '#/models/book/magic-book';
import { buildUpdatedProductItem } from '#/models/book/ownership';
import { isOwnedNow } from '#/purchase/usePressProductItem';
import { useProduct } from '#/purchase/useProduct';
import { followUser, useFollowScreen } from '#/store/late-answers';
import { usePressCover } from '../data/actions/usePressCover';
import { updateOpenedItem } from '../data/refresh/opened-book';
import { useClosedBook } from '../data/refresh/useClosedBook';
import { useOpenedBook } from '../data/refresh/useOpenedBook';
import { useRefetchContentsHomeOnPurchase } from '../data/refresh/useRefetchContentsHomeOnPurchase';
import type { Product } from '../episodes/row/Product';
import type { useEpisodePages } from './paging/useEpisodePages';

interface Options extends Pick<ReturnType<typeof useEpisodePages>, 'renew' | 'updateItems'> {
  book: MagicBook;
  screenName: string;
  sortType: ProductsSortType;
}

type Press = Parameters<ComponentProps<typeof Product>['handleClickBook']>[0];

/** The page of the book loads its own episodes when it comes to the front again. */
const leaveToPage = () => {};

/** What the rows of the full list do, and what renews them: reading, downloading, and whatever other screens may have sold. */
export function useEpisodePresses({ book, renew, screenName, sortType, updateItems }: Options) {
  const renewal = useRef<ReturnType<typeof renew>>(undefined);
  const renewRows = async () => {
    const running = renew();
    renewal.current = running;
    await running;
    if (renewal.current === running) renewal.current = undefined;
  };

  useOpenedBook(book, opened => {
    updateItems(items => updateOpenedItem(items, opened));
    void renewRows();
  });
  // A rental begins with the first reading.
  useClosedBook(book, () => void renewRows());
  // From the checkout as well.
  useReturnToScreen(() => void renewRows());
  const userIdx = useUserIdx();
  const shownUser = useRef(userIdx);
  const changeUser = useEffectEvent(() => {
    if (shownUser.current !== userIdx) void renewRows();
    shownUser.current = userIdx;
  });
  useEffect(() => changeUser(), [userIdx]);

  const register = useRefetchContentsHomeOnPurchase({ book, onSettled: leaveToPage, sortType });
  const press = useStableCallback(useProduct({ book, from: OpenFrom.PRODUCT_LIST, registerRefresh: () => register(false), screenName }));
  const followScreen = useFollowScreen();
  const once = useOnceAtATime();
  /** What is for sale may have been bought on the screen that the user comes from: then it is read, not bought again. */
  const pressOnceRenewed = async ({ productItem, ...pressed }: Press) => {
    const isSameUser = followUser();
    const isSameScreen = followScreen();
    let rows: Awaited<ReturnType<typeof renew>>;
    while (renewal.current) rows = await renewal.current;
    const renewed = rows?.find(({ bookId }) => bookId === productItem.bookId);
    if (isSameUser() && isSameScreen()) await press({ ...pressed, productItem: renewed ?? productItem });
  };

  return {
    handleClickBook: useStableCallback((pressed: Press): void => {
      if (!renewal.current || isOwnedNow(pressed.productItem)) void press(pressed);
      else void once('press', () => pressOnceRenewed(pressed));
    }),
    onPressCover: useStableCallback(usePressCover({ book, screenName })),
    updateProductItem: useStableCallback((record: DownloadedItem) => updateItems(items => buildUpdatedProductItem(items, record))),
  };
}
