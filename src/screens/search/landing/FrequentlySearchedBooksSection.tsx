import { View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import { useSidewaysPan } from '#/ui/pager/useSidewaysPan';
import { SectionTitle } from '../SectionTitle';
import { FrequentlySearchedBooksSectionSkeleton, FrequentlySearchedBooksSkeleton } from './FrequentlySearchedBooksSkeleton';
import { getNeighbourGenre } from './genre-category';
import { GenreLine } from './GenreLine';
import { ThumbnailItem } from './ThumbnailItem';
import { useFrequentlySearchedBooksSection } from './useFrequentlySearchedBooksSection';

/** How far a finger goes sideways to change the genre. */
const SWIPE = 100;

export function FrequentlySearchedBooksSection() {
  const { section, onPressCategory, onPressGenre, onPressItem } = useFrequentlySearchedBooksSection();
  const { bookListMap, category, categoryListMap, genre, genreList, isError } = section;
  const books = bookListMap[genre.id]?.[category.id] ?? [];

  const swipe = (travel: number) => {
    const next = getNeighbourGenre(genreList, genre, travel > 0 ? -1 : 1);
    if (next) onPressGenre(next);
  };
  const pan = useSidewaysPan({
    activeOffsetX: [-SWIPE, SWIPE],
    onEnd: travel => {
      'worklet';
      if (travel !== 0) scheduleOnRN(swipe, travel);
    },
  });

  if (isError) return null;
  if (!genreList.length) return <FrequentlySearchedBooksSectionSkeleton />;
  return (
    <>
      <SectionTitle title="지금 많이 찾는 작품" />
      <GenreLine
        genreList={genreList}
        selectedGenre={genre}
        selectedCategory={category}
        hasCategories={(categoryListMap[genre.id]?.length ?? 0) > 1}
        onPressGenre={onPressGenre}
        onPressCategory={onPressCategory}
      />
      <GestureDetector gesture={pan} touchAction="pan-y">
        <View collapsable={false}>
          {/* The genres stay visible, so that the user can leave a category without books. */}
          {books.length ? (
            books.map((book, index) => <ThumbnailItem key={book.bookId} book={book} ranking={index + 1} onPress={onPressItem} />)
          ) : (
            <FrequentlySearchedBooksSkeleton />
          )}
        </View>
      </GestureDetector>
    </>
  );
}
