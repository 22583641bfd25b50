/*
 * Turns a detail page's last read episode into the reduced book model that continuing it needs.
 * The ownership flags come from the episode's ownership and sale state, the free flags from the
 * content as a whole, and streaming availability from the host's download record.
 */
import type { DownloadedItem } from '#/bridges/host-contract';
import { getFreeFlags } from './convert-book';
import type { MagicBook, MagicContent } from './magic-book';
import { getOwnershipData } from './ownership';

/** A detail page's last read episode, from the store, the host's library or the e-book viewer. */
export type LastReadContent = Pick<MagicBook, 'bookId' | 'isAdultsOnly' | 'isOpened' | 'isTrial' | 'ownership' | 'purchase' | 'rental'> & {
  isComic?: boolean;
  isWebtoon?: boolean;
  publicationDate?: string | null;
  registrationDate?: string | null;
  title: string;
};

export function convertLastReadContentToMagicContent(content: LastReadContent, downloadedItem?: DownloadedItem | null): MagicContent {
  const { bookId, isAdultsOnly, isOpened, isTrial, ownership, purchase, rental, title } = content;
  // Expiry is judged at the moment of this call, so a result kept past the expiration date still
  // describes a running rental.
  const { isExpired, isNotForSale, isPurchased } = getOwnershipData({ isOpened, ownership });
  return {
    ...getFreeFlags(content),
    bookId,
    displayTitle: title,
    downloadedItem,
    isAdultsOnly,
    isComic: Boolean(content.isComic),
    isExpired,
    isNotForSale,
    isOpened,
    isPurchased,
    isStreamingAvailable: Boolean(downloadedItem?.isStreamingAvailable),
    isTrial,
    isWebtoon: Boolean(content.isWebtoon),
    ownership,
    publicationDate: content.publicationDate ?? '',
    purchase,
    registrationDate: content.registrationDate ?? '',
    rental,
  };
}
