/*
 * Shows the books from the route's parameters in a swipeable view with one page per author, so
 * nothing is requested here. Authors without books are dropped first, and the remaining list
 * decides whether there are tabs, how wide they are and which index is logged. All pages share one
 * press handler, and each page works out its own height from the window and the bars above it.
 */
import { View } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import { ContentsHomeSectionType } from '#/analytics/names';
import { useRouteParams, useScreenName } from '#/context/route';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import type { MagicBook } from '#/models/book/magic-book';
import { VerticalBookSortType } from '#/ui/book/book-sort';
import { useVerticalBook } from '#/ui/book/useVerticalBook';
import { VerticalBookList } from '#/ui/book/VerticalBookList';
import { NAVBAR_HEIGHT, SWIPE_TAB_HEIGHT } from '#/ui/layout/sizes';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { SWIPE_TAB_MIN_WIDTH } from '#/ui/tabs/SwipeTab';
import { SwipeTabView } from '#/ui/tabs/SwipeTabView';
import { VizeDezoz } from '#/ui/theme/colours';

/** The works of a book's authors, a tab for each author. */
export function AuthorVerticalBookList() {
  const { sectionList, title } = useRouteParams('ContentsHomeAuthorBookList');
  const screenName = useScreenName();
  // Everything below counts and indexes this filtered list. Of three authors of whom the second
  // has no books, two tabs remain, with indexes 0 and 1. If none remain, only the navigation bar
  // is shown.
  const sections = sectionList.filter(({ initialBooks }) => initialBooks.length > 0);
  const { isCompactLayout } = useWindowInfo();
  const { onPressBook } = useVerticalBook({
    screenName,
    sectionTitle: title,
    sortType: VerticalBookSortType.STAR_COUNT,
    type: ContentsHomeSectionType.Author,
  });

  const hasTabs = sections.length > 1;
  // Four authors are enough for the fixed minimum width in a compact layout, while a wider one
  // takes up to nine before it needs it.
  const isCrowded = sections.length >= (isCompactLayout ? 4 : 10);

  // A call without an action type is logged as the opening of a tab, one with it as a selection.
  // An index outside the list logs an undefined title instead of throwing.
  function logTab(index: number, actionType?: string) {
    const tab = { index, title: sections[index]?.title };
    if (actionType) Analytics.logEvent(screenName, 'select', 'tab', { actionType, ...tab });
    else Analytics.logEvent(screenName, 'open', 'tab', tab);
  }

  return (
    <ScreenFrame>
      <NavigationBar title={title} iconThemeColor={VizeDezoz.fillPrimary} titleThemeColor={VizeDezoz.fillPrimary} />
      {sections.length > 0 && (
        <SwipeTabView
          contentsViewPropsList={sections.map(({ initialBooks, title: author }, index) => ({
            component: AuthorBooks,
            key: `vertical-list-author-${index}`,
            props: { books: initialBooks, hasTabs, onPressBook },
            tabTitle: author,
          }))}
          onTabViewChanged={logTab}
          tabHeight={SWIPE_TAB_HEIGHT}
          tabHidden={!hasTabs}
          tabWidth={isCrowded ? SWIPE_TAB_MIN_WIDTH : undefined}
        />
      )}
    </ScreenFrame>
  );
}

interface AuthorBooksProps {
  books: readonly MagicBook[];
  hasTabs: boolean;
  onPressBook: (book: MagicBook, index: number) => void;
}

/**
 * The list gets an explicit height: the window less the top inset, the navigation bar and, if
 * shown, the tabs. With a window of 844, an inset of 44 and bars of 50 and 40, that is 710, or 750
 * for a single author. `hasTabs` must therefore agree with `tabHidden` above.
 */
function AuthorBooks({ books, hasTabs, onPressBook }: AuthorBooksProps) {
  const { height } = useWindowInfo();
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ height: height - ((hasTabs ? SWIPE_TAB_HEIGHT : 0) + NAVBAR_HEIGHT + top) }}>
      <VerticalBookList books={books} ListHeaderComponent={<EmptyBlock height={16} />} onPressBook={onPressBook} />
    </View>
  );
}
