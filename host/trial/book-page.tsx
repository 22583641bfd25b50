/**
 * A book's page with nothing but its purchase controls, in the place of the app's own: start the phone with "?trial" and
 * open "quvo://ContentsHome/{book id}". The controls, the navigation and the checkout are the app's.
 */
import { useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useEffect } from 'react';
import { View } from 'react-native';
import { RouteNameEventScreenMap } from '#/analytics/names';
import { getBooks } from '#/api/books';
import { RouteName } from '#/base/route-names';
import { LibraryBridge, OpenFrom } from '#/bridges/LibraryBridge';
import { CONTENTS_HOME_ROUTES } from '#/app/navigation/book-routes';
import { push } from '#/context/navigate';
import { useAddOrRemoveCart } from '#/cart/useAddOrRemoveCart';
import { useAddOrRemoveWish } from '#/cart/useAddOrRemoveWish';
import { useLoadInCart } from '#/cart/useLoadInCart';
import { useLoadInWish } from '#/cart/useLoadInWish';
import { usePressCart, usePressWish } from '#/cart/open-cart-and-wish';
import { PurchaseHandler } from '#/purchase/PurchaseHandler';
import { useDiscountSection } from '#/purchase/useDiscountSection';
import { useEBookButtons } from '#/purchase/useEBookButtons';
import { useProduct } from '#/purchase/useProduct';
import { convertProductListToMagicBooks, convertResourceBookToMagicBook } from '#/models/book/convert-book';
import type { MagicBook } from '#/models/book/magic-book';
import { buildUpdatedProductItem } from '#/models/book/ownership';
import { useQuerySelector, useSlice } from '#/store/useQuerySelector';
import { RoundButton } from '#/ui/primitives/RoundButton';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { Button, ButtonSize, ButtonTheme } from '#/ui/primitives/Button';

/**
 * Both routes that draw this page pass this one name to the purchase and cart hooks, so the
 * episode list goes by the name of ContentsHome there too.
 */
const screenName = RouteNameEventScreenMap.ContentsHome;
const wide = { width: 165 };

/**
 * Asks the server for the book and the library bridge for its record at the same time, as neither
 * needs the other's answer. The one book is then converted twice: into a product list of a single
 * entry that carries the ownership, and into the book that the purchase hooks take.
 */
async function loadBook(id: string) {
  const [answer, records] = await Promise.all([getBooks(id), LibraryBridge.fetchBooks([id])]);
  // An empty answer throws here, so the query fails and the page shows only the route's name.
  const { book } = answer!.data;
  // A book without a library record is still listed, with an undefined ownership.
  const items = convertProductListToMagicBooks([{ book, ownership: records[id]?.ownership }], records);
  return { book: convertResourceBookToMagicBook({ book }), items };
}

/**
 * Loads a book and passes its items through the app's store instead of returning them straight
 * from the query. The purchase code and Row's download events can then change the same entry, and
 * the page draws what the store holds.
 */
function useBook(id: string) {
  // With a gcTime of 0 the result is dropped once no page uses it, so a page opened later loads
  // the ownership again instead of starting from an old one.
  const { data, refetch } = useQuery({ queryKey: ['trial', id], queryFn: () => loadBook(id), gcTime: 0 });
  const [itemsMap, setItemsMap] = useQuerySelector('ContentsProductItemsMap');
  useEffect(() => {
    // The spread keeps the entries of other books. A new data object replaces this book's whole
    // entry, including changes that download events made to it.
    if (data) setItemsMap(map => ({ ...map, [data.book.selectorKey]: data.items }));
  }, [data, setItemsMap]);
  // Subscribes to purchase events and loads the book again after those that are complete; others
  // are ignored. The identity has to stay stable, because the focus effect below runs again
  // whenever this function changes.
  const registerRefresh = useCallback(() => PurchaseHandler.addEventHandler(({ isComplete }) => void (isComplete && refetch())), [refetch]);
  // Runs on each focus and not just on mounting, since openList can stack a second page of this
  // kind on the first, and the first must register again when the user comes back.
  useFocusEffect(useCallback(() => PurchaseHandler.setCallbackForLatestContentsHome(registerRefresh), [registerRefresh]));
  // The store is filled in an effect, so in the first render with data the entry can still be
  // missing. The items are an empty list then, and readers must cope with having no first item.
  return { book: data?.book, items: (data && itemsMap[data.book.selectorKey]) ?? [], registerRefresh };
}

interface Shown {
  book: MagicBook;
  items: MagicBook[];
}

/** The bar of an e-book. */
function Bar({ book, items }: Shown) {
  // The hook decides which buttons a book gets and what they do; the bar only draws them. The
  // button type is the React key, so it has to be unique within the list.
  const buttons = useEBookButtons({
    book,
    productItems: items,
    screenName,
    setBooks: [],
  });
  return (
    <View style={{ flexDirection: 'row', gap: 1 }}>
      {buttons.map(({ buttonType, flex, label, subLabel, onPress }) => (
        <Button
          key={buttonType}
          label={label}
          subLabel={subLabel}
          onPress={onPress}
          buttonSize={{ ...ButtonSize.Large, padding: 0 }}
          buttonTheme={ButtonTheme.Default}
          style={{ flex, height: 56 }}
        />
      ))}
    </View>
  );
}

/** A row of a list of episodes, and the offer of them all. */
function Row({ book, items, registerRefresh }: Shown & { registerRefresh: () => void }) {
  const { write: setItemsMap } = useSlice('ContentsProductItemsMap');
  const press = useProduct({ book, from: OpenFrom.CONTENTS_HOME_LIST, registerRefresh, screenName });
  // A null price becomes undefined here, as does a book that has no serial data.
  const pricePolicy = { purchaseAll: book.serial?.purchaseAll ?? undefined, rentalAll: book.serial?.rentalAll as undefined };
  const { onPurchaseDiscountSection, showDiscountSection } = useDiscountSection({ book, pricePolicy, screenName });
  // The list was built from a single book, so the first item stands for the page. It is undefined
  // until the store is filled, and the effect below then waits for a book ID.
  const [item] = items;
  const { bookId } = item ?? {};
  useEffect(() => {
    if (!bookId) return;
    // The updater reads the map at the time of the event, so a record is merged into the latest
    // items and not into those of the render that subscribed. The function has a name because the
    // cleanup must pass the same one to remove it.
    const follow: Parameters<typeof LibraryBridge.addBookDownloadEventListener>[1] = record =>
      setItemsMap(map => ({ ...map, [book.selectorKey]: buildUpdatedProductItem(map[book.selectorKey] ?? [], record) }));
    LibraryBridge.addBookDownloadEventListener(bookId, follow);
    return () => LibraryBridge.removeBookDownloadEventListener(bookId, follow);
  }, [bookId, book.selectorKey, setItemsMap]);
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      <RoundButton text="이 회차 보기" buttonStyle={wide} onPress={() => void press({ productItem: item })} />
      <RoundButton
        text={`다운로드 ${item?.downloadedItem?.downloadTask?.progress ?? ''}`}
        buttonStyle={wide}
        onPress={() => void press({ productItem: item, isClickDownloadButton: true })}
      />
      {showDiscountSection && <RoundButton text="전권 소장" buttonStyle={wide} onPress={() => onPurchaseDiscountSection('purchase')} />}
    </View>
  );
}

/**
 * The loaded state serves twice: it picks the label and tells the hook which way to toggle, so the
 * two can't disagree within a render.
 */
function Toggles({ book: { bookId } }: Pick<Shown, 'book'>) {
  const openCart = usePressCart(screenName);
  const { isInCart } = useLoadInCart(bookId);
  const { isInWish } = useLoadInWish(bookId);
  const toggleCart = useAddOrRemoveCart(openCart, isInCart);
  const toggleWish = useAddOrRemoveWish(usePressWish(screenName), isInWish);
  return (
    <View style={{ flexDirection: 'row', gap: 8 }}>
      <RoundButton
        text={isInCart ? '카트에서 빼기' : '카트에 담기'}
        buttonStyle={wide}
        onPress={() => void toggleCart({ bookIds: [bookId] })}
      />
      <RoundButton text={isInWish ? '위시 해제' : '위시 담기'} buttonStyle={wide} onPress={() => void toggleWish({ bookIds: [bookId] })} />
    </View>
  );
}

/**
 * Draws both routes, with the route's name on top to tell them apart. The controls wait for the
 * book, because their hooks need one from their first render.
 */
function BookPage() {
  const { name, params } = useRoute();
  const navigation = useNavigation();
  const { id } = params as { id: string };
  const { book, items, registerRefresh } = useBook(id);
  // The list gets the same ID, so it opens this page again under its other route name.
  const openList = () => push(navigation, RouteName.ContentsHomeProductList, { id } as never);
  return (
    <ThemedView themeColor={VizeDezoz.bgBase} style={{ flex: 1, gap: 12, padding: 24, paddingTop: 60 }}>
      <ThemedText themeColor={VizeDezoz.fillSecondary}>{name}</ThemedText>
      {book && (
        <>
          <ThemedText themeColor={VizeDezoz.fillPrimary} style={{ fontSize: 22 }}>
            {items[0]?.displayTitle}
          </ThemedText>
          <ThemedText themeColor={VizeDezoz.fillSecondary}>{`보유: ${items[0]?.ownership?.type ?? '없음'}`}</ThemedText>
          <Row book={book} items={items} registerRefresh={registerRefresh} />
          <Toggles book={book} />
          <RoundButton text="회차 목록" buttonStyle={wide} onPress={openList} />
          <Bar book={book} items={items} />
        </>
      )}
    </ThemedView>
  );
}

// Importing the module is enough to swap the pages. Both routes must already be in the table, or
// the assignment throws.
for (const name of ['ContentsHome', 'ContentsHomeProductList'] as const) CONTENTS_HOME_ROUTES[name]!.component = BookPage;
