/*
 * Supplies the introduction of a book page and the handler for its buttons. The text is chosen
 * again from the book on each render. A press is logged first and then opens the detail sheet with
 * the same options that the hook received.
 */
import { Analytics } from '#/analytics/Analytics';
import type { KeywordInfo } from '#/api/books';
import type { PricePolicy } from '#/api/products';
import type { ContentsNotice } from '#/models/book/contents-home-data';
import type { BookIntroduction, MagicBook } from '#/models/book/magic-book';
import type { BookPageProps, ContentsIntro } from '../../page-props';
import { useOpenContentsHomeDetail } from './useOpenContentsHomeDetail';

/**
 * A trailer beats the romance guide: with both, the description is shown and the guide is dropped.
 * An empty guide counts as none.
 */
export function getContentsIntro({ description, romanceGuide, trailerImage }: BookIntroduction): ContentsIntro {
  return trailerImage || !romanceGuide
    ? { content: description, title: '작품 소개', trailerImage }
    : { content: romanceGuide, title: '로맨스/BL 가이드' };
}

interface Options {
  book: MagicBook;
  contentsNotice: ContentsNotice;
  keywordInfo?: KeywordInfo | null;
  pricePolicy?: PricePolicy;
  screenName: string;
}

export function useContentsIntro({
  book,
  contentsNotice,
  keywordInfo,
  pricePolicy,
  screenName,
}: Options): Pick<BookPageProps, 'contentsIntro' | 'onPressIntro'> {
  const openDetail = useOpenContentsHomeDetail({ book, contentsNotice, keywordInfo: keywordInfo ?? undefined, pricePolicy });
  return {
    contentsIntro: getContentsIntro(book.introduction),
    onPressIntro: button => {
      const tab = button === 'info_more' ? '정보' : undefined;
      // Logged even if the screen isn't focused, when `openDetail` does nothing.
      Analytics.logEvent(screenName, 'select', 'button', { button, itemId: book.delegateId, tab });
      openDetail();
    },
  };
}
