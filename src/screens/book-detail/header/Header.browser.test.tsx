import { useState } from 'react';
import { makeMutable } from 'react-native-reanimated';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { BookBannerStyle } from '#/api/book-styles';
import { getBooks } from '#/api/books';
import { type ContentsHomeData, normalizeContentsHomeData } from '#/models/book/contents-home-data';
import { render } from '#host/testing/render';
import type { NoticeContext } from '../page-props';
import { Header } from './Header';

const load = async (id: string) => normalizeContentsHomeData(await getBooks(id))!;
const press = vi.fn<(...pressed: unknown[]) => void>();
const on =
  (name: string) =>
  (...details: unknown[]) =>
    press(name, ...details);

const banner = (title: string, message: string) => ({ title, message, style: { layout: BookBannerStyle.Announcement } });

function Page({ data, ...context }: { data: ContentsHomeData } & Partial<NoticeContext>) {
  const [isOpenedNotice, setIsOpenedNotice] = useState(false);
  const { contentsNotice } = data;
  return (
    <Header
      {...data}
      downloadCouponContext={{ couponCount: '99+', hasBenefit: true, isAllDownloaded: false, onPressDownloadCoupon: on('coupon') }}
      isPreviewButtonAvailable
      isPageReady
      listScrollAnimation={makeMutable(0)}
      noticeContext={{
        contentsNotice,
        hasEvents: false,
        hasNotices: contentsNotice.notices.length > 0,
        isDavavezizi: false,
        isNeedFoldEvent: false,
        isNeedFoldNotice: true,
        isOpenedEvent: false,
        isOpenedNotice,
        isTts: false,
        onPressEvent: () => on('event'),
        onPressNotice: isOpened => () => setIsOpenedNotice(isOpened),
        onPressToggle: () => setIsOpenedNotice,
        ...context,
      }}
      readSerialText="이어보기"
      logSwipeEvent={on('swipe')}
      onHeaderLayout={on('layout')}
      onPressComment={on('comment')}
      onPressCover={on('cover')}
      onPressDavavezizi={on('select')}
      onPressIntro={on('intro')}
      onPressKeywordTag={on('keyword')}
      onPressPreview={on('preview')}
      onPressQuvoOnly={on('exclusive')}
      onPressReadSerial={on('read')}
      onPressReview={on('review')}
      onPressWaitForFree={on('wait')}
    />
  );
}

const texts = () => document.body.innerText.replaceAll('\n', ' ');

test('a serial shows its numbers of episodes, comments and followers, and each press calls its callback', async () => {
  const data = await load('20010001');
  const tags = Array.from({ length: 7 }, (_, id) => ({ id, name: `말${id}`, adultExcludeResourceUrl: '', resourceUrl: '' }));
  const book = { ...data.book, isComplete: true, rating: { count: 1234, score: 4.5 } };
  render(<Page data={{ ...data, book, commentCount: 1234, interestCount: 5, keywordInfo: { title: '키워드', tags } }} />);

  expect(texts()).toContain(`총 ${book.serial!.total}${book.serial!.unit}`);
  expect(texts()).toMatch(/4.5점 \(1,234\) 댓글 1,234 관심 5 #말0 #말1 #말2 #말3 #말4(?! #말5)/);
  expect(texts()).not.toContain('미리보기');
  expect(texts()).not.toContain('셀렉트로 보기');

  press.mockClear();
  for (const name of [book.displayTitle, '댓글 1,234', '4.5점', '#말2', '이어보기', '99+']) await page.getByText(name).last().click();
  expect(press.mock.calls.filter(([name]) => name !== 'layout')).toEqual([
    ['intro'],
    ['comment'],
    ['review'],
    ['keyword', { headerTitle: '키워드', keywordTag: tags[2] }],
    ['read'],
    ['coupon'],
  ]);
});

test('a single book has a preview button but no comments, and unfolds its announcements', async () => {
  const data = await load('20050001');
  const notices = [banner('첫 소식', '&lt;b&gt;굵은&lt;/b&gt; 본문'), banner('둘째 소식', '')];
  const contentsNotice = { ...data.contentsNotice, notices };
  render(<Page data={{ ...data, contentsNotice, quvoOnlyInfo: { genre: 'general', title: '독점' } }} isDavavezizi isTts />);

  expect(texts()).toContain('미리보기');
  expect(texts()).not.toMatch(/댓글|이어보기/);
  const notes = page.getByTestId('bookNotices');
  const rows = () => (notes.element() as HTMLElement).innerText.split(/\n+/);
  const others = ['독점', '이 기기에서 듣기(TTS) 가능', '셀렉트로 보기'];
  expect(rows()).toEqual(['첫 소식', ...others]);
  await page.getByRole('button', { name: '펼치기' }).click();
  expect(rows()).toEqual(['첫 소식', '굵은 본문', '둘째 소식', ...others]);
  await page.getByText('둘째 소식').click();
  expect(rows()).toEqual(['첫 소식', ...others]);
});

test('a long author gets the whole line, unless the publisher or the schedule follows', async () => {
  const data = await load('20050001');
  const authors = [{ ...data.book.authors[0]!, name: '아주 긴 이름의 작가 '.repeat(9) }];
  const renderWith = (publisherName: string) =>
    render(<Page data={{ ...data, book: { ...data.book, authors, publisherName, serial: undefined } }} />);
  const partOfLine = () => {
    const author = page.getByText('아주 긴 이름의 작가').element().parentElement!;
    return author.offsetWidth / author.parentElement!.offsetWidth;
  };
  renderWith('세번째창문 출판사와 그 친구들의 아주 긴 이름');
  await expect.poll(partOfLine).toBeCloseTo(0.4);
  renderWith('');
  await expect.poll(partOfLine).toBeGreaterThan(0.7);
});
