import type { SharedValue } from 'react-native-reanimated';
import { ContentsLayoutStyle } from '#/api/book-styles';
import { BookNavigationBar } from '../navigation-bar/BookNavigationBar';
import type { BookPageProps } from '../page-props';

interface Props {
  page: BookPageProps;
  listScrollAnimation: SharedValue<number>;
}

export function PageNavigationBar({ page, listScrollAnimation }: Props) {
  const { displayTitle, isSetBook, layout, serial } = page.bookData.book;
  return (
    <BookNavigationBar
      interestBookStatus={page.interestBookStatus}
      isLoading={page.isLoadingInterestStatus}
      isSeriesSingleBook={layout === ContentsLayoutStyle.EBook && Boolean(serial?.serialId)}
      isSet={isSetBook}
      listScrollAnimation={listScrollAnimation}
      title={displayTitle}
      onPressInterestContents={page.onPressInterestContents}
      onPressNotification={page.onPressNotification}
      onPressShare={page.onPressShare}
    />
  );
}
