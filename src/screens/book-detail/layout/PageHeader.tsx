import type { Ref } from 'react';
import type { LayoutChangeEvent, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { Header } from '../header/Header';
import type { BookPageProps } from '../page-props';

interface Props {
  page: BookPageProps;
  headerRef?: Ref<View>;
  isPreviewButtonAvailable: boolean;
  listScrollAnimation: SharedValue<number>;
  onHeaderLayout(event: LayoutChangeEvent): void;
}

export function PageHeader({ page, ...place }: Props) {
  // Taken out of `page`, so that the callbacks below don't change whenever `page` does.
  const { handlePressReview, onPressCover, onPressIntro } = page;
  return (
    <Header
      {...page}
      {...page.bookData}
      {...place}
      // The number of followers changes with the user's own presses, unlike the one in `bookData`.
      interestCount={page.interestCount}
      readSerialText={page.lastReadContents ? '이어보기' : '첫화보기'}
      onPressCover={() => onPressCover()}
      onPressIntro={() => onPressIntro('intro')}
      onPressReview={() => handlePressReview('review_header')}
    />
  );
}
