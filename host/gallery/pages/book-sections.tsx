/*
 * Shows the sections of a book's page one under another, fed by fetched books and by edge cases
 * built here. PageOf fetches and normalizes a book, then hands the result to a wrapper such as
 * Reviews or Preview, which runs the hooks its section needs. The wrappers draw their section
 * inside Shown and report its callbacks as short texts under it. Variants are made by changing the
 * data on its way down to a section, so the cached answer stays as it was. Everything but the
 * first group waits for the feature flags.
 */
import { useQuery } from '@tanstack/react-query';
import { type ComponentProps, type PropsWithChildren, type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { getBooks } from '#/api/books';
import type { Review } from '#/api/reviews';
import { FeatureFlagProvider, useFeatureFlagState } from '#/context/FeatureFlags';
import { useWindowInfo } from '#/context/WindowInfo';
import { type ContentsHomeData, normalizeContentsHomeData } from '#/models/book/contents-home-data';
import { getContentsIntro } from '#/screens/book-detail/data/introduction/useContentsIntro';
import { useLazyLoadReviews } from '#/screens/book-detail/data/reviews/useLazyLoadReviews';
import { usePressReviewLike } from '#/screens/book-detail/data/reviews/usePressReviewLike';
import { useGetHorizontalSectionList } from '#/screens/book-detail/data/shelves/useHorizontalBookSection';
import { ContinueOnViewer } from '#/screens/book-detail/sections/ContinueOnViewer';
import { ContentsIntro } from '#/screens/book-detail/sections/introduction/ContentsIntro';
import { PreviewContent } from '#/screens/book-detail/sections/preview/PreviewContent';
import { usePreviewState } from '#/screens/book-detail/sections/preview/usePreviewState';
import { RelatedSetBookSection } from '#/screens/book-detail/sections/related-sets/RelatedSetBookSection';
import { ReviewSection } from '#/screens/book-detail/sections/reviews/ReviewSection';
import { ContentsHomeHorizontalBookSection } from '#/screens/book-detail/sections/shelves/ContentsHomeHorizontalBookSection';
import { useContentWidth } from '#/screens/book-detail/useContentsHomeScreenSize';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { Group } from '../parts';

export const title = 'Book page: sections';

type Report = (text: string) => void;

/** A section as wide as on the book page, followed by its latest callbacks. */
function Shown({ children }: { children: (report: Report) => ReactNode }) {
  const width = useContentWidth();
  // The updater form adds to the newest list even when a section still holds a report function
  // from an earlier render. Only the last four texts stay: after a, b, c, d and e, the line under
  // the section reads b · c · d · e.
  const [reports, setReports] = useState<string[]>([]);
  return (
    <View style={{ width, marginHorizontal: -16 }}>
      {children(text => setReports(known => [...known, text].slice(-4)))}
      <ThemedText themeColor={VizeDezoz.fillSecondary} style={{ marginHorizontal: 16 }}>
        {reports.join(' · ')}
      </ThemedText>
    </View>
  );
}

/**
 * Calls its children only once there is data, so the wrappers below can read the book in their
 * first render without checking for undefined. While the query loads, or if it fails with nothing
 * cached, the group stays empty.
 */
function PageOf({ id, children }: { id: string; children: (data: ContentsHomeData) => ReactNode }) {
  // The key holds the id, so groups that show the same book share one cache entry. The select step
  // runs on what getBooks returned, which means the cache keeps the raw answer and not the
  // normalized one.
  const { data } = useQuery({ queryKey: ['gallery', 'page', id], queryFn: () => getBooks(id), select: normalizeContentsHomeData });
  return data ? children(data) : null;
}

/**
 * Takes every prop of ContentsIntro but onPressIntro, which it fills in itself to report the
 * press. That lets Page pass either the result of getContentsIntro or a hand-written title with
 * content or a picture.
 */
const Intro = (intro: Omit<ComponentProps<typeof ContentsIntro>, 'onPressIntro'>) => (
  <Shown>{report => <ContentsIntro {...intro} onPressIntro={() => report('more')} />}</Shown>
);

/**
 * Both hooks get the same delegateId, so the likes concern the book whose reviews are loaded. The
 * optional change is applied anew in each render to what the section receives, not to the hook's
 * own data. A value it sets therefore wins over the loaded one: with withOddities the first review
 * shows 128,734 likes whatever the hook holds.
 */
function Reviews({ book: { delegateId, rating }, change }: { change?: (reviews: Review[]) => Review[] } & ContentsHomeData) {
  const { data, fetchReviews } = useLazyLoadReviews(delegateId);
  const handleReviewLike = usePressReviewLike(delegateId);
  // Keeps the function from the first render, so that the effect can have an empty dependency list
  // and ask for reviews on mount only. With fetchReviews as a dependency, a new function identity
  // would start another load.
  const start = useRef(fetchReviews);
  useEffect(() => start.current(), []);
  return (
    <Shown>
      {report => (
        <ReviewSection
          rating={rating}
          reviews={change ? change(data) : data}
          handlePressReview={(target, id) => report(`${target} ${id ?? ''}`)}
          handleReviewLike={handleReviewLike}
          logSwipeEvent={target => report(`swipe ${target}`)}
        />
      )}
    </Shown>
  );
}

/**
 * Passes the book and its collections through the hook that builds the shelves, then reports three
 * callbacks: a swipe with the section's title, a press with the shelf name, index and book title,
 * and a press on the shelf's link. The swipe's params may be absent, hence the optional access and
 * String().
 */
function Shelves({ book, collections }: ContentsHomeData) {
  const { horizontalSectionList } = useGetHorizontalSectionList({ book, collections });
  return (
    <Shown>
      {report => (
        <ContentsHomeHorizontalBookSection
          bookId={book.delegateId}
          horizontalSectionList={horizontalSectionList}
          screenName="contents_page"
          logSwipeEvent={(_, params) => report(`swipe ${String(params?.sectionTitle)}`)}
          onPressBook={(pressed, index, name) => report(`${name} ${index} ${pressed.displayTitle}`)}
          onPressNavigate={shelf => report(`all of ${shelf.title}`)}
        />
      )}
    </Shown>
  );
}

/**
 * The optional id and intro replace the book's own values, and since they are joined with ??, only
 * null or undefined falls back to the book. Passing just an id keeps the file and introduction of
 * the fetched book while the preview is asked for another one.
 */
function Preview({ book, previewInfo, id, intro }: ContentsHomeData & { id?: string; intro?: string }) {
  const preview = usePreviewState();
  // Shared between the preview, which receives the ref, and the continue button, which reads it at
  // the moment of the press. Changing a ref causes no render, so the reported page is current
  // although the button was drawn earlier.
  const page = useRef(0);
  const [canContinue, setCanContinue] = useState(false);
  // A fixed vertical position for the continue button. Nothing here moves it, since both layout
  // callbacks are empty.
  const place = useSharedValue(420);
  return (
    <Shown>
      {report => (
        <View>
          <PreviewContent
            bookId={id ?? previewInfo.previewBookId}
            file={book.file}
            intro={intro ?? book.introduction.description}
            preview={preview}
            previewPageRef={page}
            logPreviewButtonEvent={({ button }) => report(String(button))}
            logPreviewIntroToggleEvent={isOpened => report(isOpened ? 'open' : 'close')}
            setIsContinueOnViewerVisible={setCanContinue}
            onIntroLayout={() => {}}
            onLayout={() => {}}
          />
          {canContinue && (
            <ContinueOnViewer imageUrl={book.displayCoverUrl} translateY={place} onPress={() => report(`continue at ${page.current}`)} />
          )}
        </View>
      )}
    </Shown>
  );
}

/**
 * Five copies of the sentence make one long review. The very long introduction repeats this text
 * six times more, which gives thirty copies.
 */
const LONG = '아주 긴 리뷰입니다. 처음부터 끝까지 한 번도 지루하지 않았고, 인물마다 제 목소리가 있어요. '.repeat(5);

/** Adds extreme reviews: a very long text and name, a blocked user, a single word. */
const withOddities = (reviews: Review[]) =>
  reviews.map((review, place) =>
    place === 0
      ? { ...review, content: LONG, isLike: true, likeCount: 128_734, userId: 'the_reader_with_the_longest_name_of_all***' }
      : place === 1
        ? { ...review, isScreened: true }
        : place === 2
          ? { ...review, content: '굿', verifiedBuyer: false, rating: 2 }
          : review,
  );

/**
 * Makes three offers out of the first related set, or none if the book has no set. The two copies
 * get ids of their own and differ in title and price: one goes from 90,000 to 81,000 and can also
 * be rented, the other has equal full and sale prices, so it shows an offer without a discount.
 */
function relatedSets({ relatedSetBooks: [set] }: ContentsHomeData) {
  if (!set) return [];
  // The prices come after the spread, so an argument left out still overwrites the set's value
  // with undefined. That is how the second copy ends up without a rental even when the original
  // has one.
  const offer = (bookId: string, displayTitle: string, purchase?: typeof set.purchase, rental?: typeof set.rental) => ({
    ...set,
    bookId,
    displayTitle,
    purchase,
    rental,
  });
  return [
    set,
    offer('a', '빌릴 수도 있는 세트', { fullPrice: 90_000, salePrice: 81_000 }, { fullPrice: 45_000, salePrice: 30_000 }),
    offer('b', '이름이 몹시 긴 세트: 겨울에서 봄까지, 그리고 다시 겨울이 올 때까지의 모든 이야기와 외전 (전 24권)', {
      fullPrice: 240_000,
      salePrice: 240_000,
    }),
  ];
}

/** Waits for the feature flags, since the newer layout's parts depend on one. */
function WithFlags({ children }: PropsWithChildren) {
  // Page places this directly under FeatureFlagProvider. The children are not mounted before
  // isFetched turns true, so their first render already has the flags and the earlier layout does
  // not flash up.
  return useFeatureFlagState().isFetched ? children : null;
}

const WEBTOON = '20010001';

export function Page() {
  // Serves as the key of the introduction with a picture. A new window width mounts that section
  // afresh, which drops its state and its reported texts instead of keeping what belonged to the
  // old width.
  const { width } = useWindowInfo();
  return (
    <>
      <Group title="Introduction, earlier layout">
        <PageOf id="20050001">{({ book }) => <Intro {...getContentsIntro(book.introduction)} />}</PageOf>
      </Group>
      <FeatureFlagProvider>
        <WithFlags>
          <Group title="Introduction: guide">
            <PageOf id="20040001">{({ book }) => <Intro {...getContentsIntro(book.introduction)} />}</PageOf>
          </Group>
          <Group title="Introduction: one line">
            <Intro title="작품 소개" content="비가 오면 <b>문을 여는</b> 서점 이야기." />
          </Group>
          <Group title="Introduction: very long">
            <Intro title="작품 소개" content={LONG.repeat(6)} />
          </Group>
          <Group title="Introduction: a picture, and one that fails" gap={32}>
            <Intro key={width} title="작품 소개" trailerImage="https://img.quvo.com.localhost/preview/2001/1" />
            <Intro title="작품 소개" trailerImage="https://img.quvo.com.localhost/missing" />
          </Group>
          <Group title="Reviews">
            <PageOf id={WEBTOON}>{data => <Reviews {...data} />}</PageOf>
          </Group>
          <Group title="Reviews: a long one, a blocked one, a short one">
            <PageOf id="20030001">{data => <Reviews {...data} change={withOddities} />}</PageOf>
          </Group>
          <Group title="One review">
            <PageOf id="20100001">{data => <Reviews {...data} change={([first]) => (first ? [first] : [])} />}</PageOf>
          </Group>
          <Group title="No reviews">
            <PageOf id="26480001">{data => <Reviews {...data} />}</PageOf>
          </Group>
          <Group title="Related sets">
            <PageOf id="20060003">
              {data => (
                <Shown>
                  {report => <RelatedSetBookSection relatedSetBooks={relatedSets(data)} onPress={set => report(set.displayTitle)} />}
                </Shown>
              )}
            </PageOf>
          </Group>
          <Group title="Shelves of a book">
            <PageOf id="20050001">{data => <Shelves {...data} />}</PageOf>
          </Group>
          <Group title="Shelves of a series">
            <PageOf id="20040001">{data => <Shelves {...data} />}</PageOf>
          </Group>
          <Group title="Preview that fails">
            <PageOf id={WEBTOON}>{data => <Preview {...data} id="90010001" />}</PageOf>
          </Group>
          <Group title="Preview of a webtoon">
            <PageOf id={WEBTOON}>{data => <Preview {...data} />}</PageOf>
          </Group>
          <Group title="Preview of a novel, short introduction">
            <PageOf id="20030001">{data => <Preview {...data} intro="짧은 소개입니다." />}</PageOf>
          </Group>
          <Group title="Preview of a comic, no introduction">
            <PageOf id="20100001">{data => <Preview {...data} intro="" />}</PageOf>
          </Group>
        </WithFlags>
      </FeatureFlagProvider>
    </>
  );
}
