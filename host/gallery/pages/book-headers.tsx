/*
 * Shows the header of the book page in many states side by side. Each state names a book and
 * perhaps a change. Loaded fetches the book, normalises it and applies the change, and Shown then
 * plays the part of the surrounding page: it supplies the notice and coupon contexts and the
 * scroll offset, and lists the header's latest callbacks below it.
 */
import { useQuery } from '@tanstack/react-query';
import { type PropsWithChildren, useState } from 'react';
import { View } from 'react-native';
import Animated, { useScrollOffset, useAnimatedRef } from 'react-native-reanimated';
import { BookBannerStyle } from '#/api/book-styles';
import { getBooks } from '#/api/books';
import { FeatureFlagProvider } from '#/context/FeatureFlags';
import { type ContentsHomeData, normalizeContentsHomeData } from '#/models/book/contents-home-data';
import { buildCouponContext } from '#/models/book/coupons';
import { Header } from '#/screens/book-detail/header/Header';
import type { NoticeContext } from '#/screens/book-detail/page-props';
import { useContentsHomeScreenSize } from '#/screens/book-detail/useContentsHomeScreenSize';
import { Block } from '#/ui/primitives/Block';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { Group } from '../parts';

export const title = 'Book page: headers';

/**
 * Must return a copy and leave its argument alone, because the data derives from a cached answer
 * that other states may share.
 */
type Change = (data: ContentsHomeData) => ContentsHomeData;

/**
 * Derives the notice context from the book's notices and holds which of the two parts is open.
 * Several events need folding, a single one does not. With no notices at all isNeedFoldNotice is
 * true as well, so hasNotices has to be looked at too.
 */
function useNotices(contentsNotice: ContentsHomeData['contentsNotice'], report: (text: string) => void): NoticeContext {
  // Both parts start closed.
  const [opened, setOpened] = useState({ event: false, notice: false });
  const { davavezizi, events, notices, tts } = contentsNotice;
  return {
    contentsNotice,
    hasEvents: events.length > 0,
    hasNotices: notices.length > 0,
    isDavavezizi: davavezizi,
    isNeedFoldEvent: events.length > 1,
    isNeedFoldNotice: !(notices.length === 1 && notices[0]!.message === ''),
    isOpenedEvent: opened.event,
    isOpenedNotice: opened.notice,
    isTts: tts,
    // The handlers come in two steps: the header passes what the press concerns and gets back the
    // function to call on the press.
    onPressEvent: name => () => report(`event ${name}`),
    onPressNotice: notice => () => setOpened(known => ({ ...known, notice })),
    // The kind, event or notice, is the name of the flag to set. Starting from the known state
    // keeps the other flag.
    onPressToggle: kind => isOpened => setOpened(known => ({ ...known, [kind]: isOpened })),
  };
}

/** A book header at the top of a list, followed by its latest callbacks. */
function Shown({ data, height, isLoading }: { data: ContentsHomeData; height?: number; isLoading?: boolean }) {
  const [width] = useContentsHomeScreenSize();
  // The ref has to be attached to the scroll view below, since the offset is read from it and
  // passed on to the header.
  const list = useAnimatedRef<Animated.ScrollView>();
  const offset = useScrollOffset(list);
  const [reports, setReports] = useState<string[]>([]);
  // Keeps the last five reports, so a sixth pushes out the first.
  const report = (text: string) => setReports(known => [...known, text].slice(-5));
  const { contentsNotice, couponCategories, previewInfo } = data;
  const { isAllDownloaded, totalCount } = buildCouponContext(contentsNotice.benefits, couponCategories);
  const press = (name: string) => () => report(name);
  // With a height, the view is cut to it and a block just as tall follows the header. At 640 this
  // leaves enough content to scroll the whole header out of sight. Without one, the view is as
  // tall as its content.
  return (
    <Animated.ScrollView ref={list} testID="bookHeader" style={{ flexGrow: 0, width, height, marginHorizontal: -16 }}>
      <Header
        {...data}
        downloadCouponContext={{
          couponCount: String(totalCount),
          hasBenefit: contentsNotice.benefits.length > 0,
          isAllDownloaded,
          onPressDownloadCoupon: press('coupon'),
        }}
        isPreviewButtonAvailable={previewInfo.isPreviewButtonAvailable}
        isPageReady={!isLoading}
        listScrollAnimation={offset}
        noticeContext={useNotices(contentsNotice, report)}
        readSerialText="첫화보기"
        logSwipeEvent={target => report(`swipe ${target}`)}
        onHeaderLayout={() => {}}
        onPressComment={press('comment')}
        onPressCover={press('cover')}
        onPressDavavezizi={press('select')}
        onPressIntro={press('intro')}
        onPressKeywordTag={({ keywordTag }) => report(`keyword ${keywordTag.name}`)}
        onPressPreview={press('preview')}
        onPressQuvoOnly={press('exclusive')}
        onPressReadSerial={press('read')}
        onPressReview={press('review')}
        onPressWaitForFree={press('wait for free')}
      />
      {height !== undefined && <Block height={height} />}
      <ThemedText themeColor={VizeDezoz.fillSecondary} style={{ marginHorizontal: 16 }}>
        {reports.join(' · ')}
      </ThemedText>
    </Animated.ScrollView>
  );
}

const LONG_TITLE = '회귀했더니 제국의 막내 황녀가 되어버린 건에 대하여: 북부 대공과 마탑주와 그 밖의 모든 사정 [개정판 | 외전 포함]';

/**
 * Fills in every kind of notice at once and keeps the rest of the book. Three events and two
 * notices are enough to need folding, and the first message holds a tag and entities to show how
 * markup is treated.
 */
const withEverything: Change = data => ({
  ...data,
  commentCount: 128_734,
  quvoOnlyInfo: { genre: 'webtoon', title: '오직 이곳에서만 볼 수 있는 작품' },
  contentsNotice: {
    ...data.contentsNotice,
    benefits: [{ title: '쿠폰', style: { layout: BookBannerStyle.Benefit }, detail: { couponCategories: ['a', 'b', 'c'] } }],
    davavezizi: true,
    events: ['첫 구매 50% 할인', '연재 1주년 기념 댓글 이벤트, 추첨으로 한정판 아크릴 스탠드와 포인트를 드립니다', '포인트백'].map(
      name => ({
        title: name,
        link: '/event/1',
        style: { layout: BookBannerStyle.Event },
      }),
    ),
    notices: [
      {
        title: '작가의 사정으로 다음 주 한 주 쉬어 갑니다. 그다음 주 월요일에 다시 만나요',
        message: '기다려 주시는 독자 여러분께 <b>진심으로 감사</b>드립니다. &lt;시즌 2&gt;도 준비하고 있습니다.',
      },
      { title: '12화가 수정되었습니다', message: '말풍선의 순서가 바로잡혔습니다.' },
    ].map(notice => ({ ...notice, style: { layout: BookBannerStyle.Announcement } })),
    tts: true,
  },
});

/**
 * Stretches the texts and empties the numbers. The authors are listed three times, so two become
 * six.
 */
const withLongTitle: Change = data => ({
  ...data,
  commentCount: 0,
  interestCount: 0,
  keywordInfo: null,
  book: {
    ...data.book,
    authors: [...data.book.authors, ...data.book.authors, ...data.book.authors],
    displayTitle: LONG_TITLE,
    isAdultsOnly: true,
    publisherName: '이름이 아주 긴 출판사 주식회사 문학과 그 밖의 것들',
    rating: { count: 0, score: 0 },
  },
});

/**
 * Points the covers at a path meant to fail and removes the header image. A book without serial
 * data keeps that value, instead of gaining an object that holds nothing but the image.
 */
const withoutPictures: Change = data => ({
  ...data,
  book: {
    ...data.book,
    coverUrls: { ...data.book.coverUrls, xxlarge: '/missing' },
    displayCoverUrl: '/missing',
    serial: data.book.serial && { ...data.book.serial, headerImage: null },
  },
});

/**
 * The key is the group's title. Height and isLoading go to Shown as they are, while id and change
 * are used up by Loaded.
 */
const STATES: Record<string, { id: string; change?: Change; height?: number; isLoading?: boolean }> = {
  'Scrolls, with pictures of the series': { id: '20010001', height: 640 },
  'Every notice': { id: '20020001', change: withEverything },
  'A book': { id: '20050001' },
  'A set': { id: '1112006' },
  'A long title, no votes': { id: '20050001', change: withLongTitle },
  'For adults': { id: '20080001' },
  'No introduction': { id: '20090001' },
  'Pictures that fail': { id: '20030001', change: withoutPictures },
  'Before the episodes are there': { id: '20120001', isLoading: true },
};

/**
 * Renders nothing until the book is there.
 */
function Loaded({ change, id, ...state }: (typeof STATES)[string]) {
  // The key holds the id alone, so the two states of 20050001 share one answer. The change is
  // therefore applied outside the cache, after select. Passing normalizeContentsHomeData itself,
  // and not a new arrow function, lets the query reuse its result between renders.
  const { data } = useQuery({ queryKey: ['gallery', 'page', id], queryFn: () => getBooks(id), select: normalizeContentsHomeData });
  return data ? <Shown {...state} data={change ? change(data) : data} /> : null;
}

/**
 * Lets the headers wrap into as many columns as the iframe's width allows.
 */
const Columns = ({ children }: PropsWithChildren) => <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 48 }}>{children}</View>;

export const Page = () => (
  <FeatureFlagProvider>
    <Columns>
      {Object.entries(STATES).map(([name, state]) => (
        <Group key={name} title={name}>
          <Loaded {...state} />
        </Group>
      ))}
    </Columns>
  </FeatureFlagProvider>
);
