import { Dimensions } from 'react-native';
import { isPathSegment, pathSegment } from '#/addresses/path-segment';
import { COVER_CDN_URL } from '#/addresses/web-urls';
import type { CoverSize, CoverUrls } from '#/api/resource-book';
import { getSystemVersion, isIos } from '#/bridges/platform';

/** Window widths from which covers load in a larger size. */
const IOS_SMALL_DEVICE_MIN_WIDTH = 375;
const ANDROID_SMALL_TABLET_MIN_WIDTH = 600;

/** iOS reads WebP from version 14 on. */
const imageFormat = (osVersion = getSystemVersion()) => (isIos() && osVersion < 14 ? 'png' : 'webp');

export function getCoverUrlsByBookId(bookId: string, osVersion?: number): CoverUrls {
  const urlOf = (size: keyof CoverUrls) =>
    isPathSegment(bookId) ? `${COVER_CDN_URL}/${pathSegment(bookId)}/${size}?format=${imageFormat(osVersion)}` : '';
  return { large: urlOf('large'), small: urlOf('small'), xxlarge: urlOf('xxlarge') };
}

/** Adds the image format that the phone supports, unless the address already has one. */
function withFormat(url: string): string {
  const [, address, query] = /^([^?]*)\??(.*)$/s.exec(url)!;
  const own = new URLSearchParams(query);
  const others = Array.from(own.entries()).filter(([name]) => name !== 'format');
  return `${address}?${new URLSearchParams([['format', own.get('format') ?? imageFormat()], ...others])}`;
}

type Covered = { cover?: CoverUrls | null; originalCoverSize?: CoverSize | null };

/** Returns the cover of the book's series, or with `usesOwnCover` the book's own. */
export function getCoverInfo(
  book: Covered & { bookId: string; serial?: Covered | null },
  usesOwnCover = false,
): { coverUrls: CoverUrls; originalCoverSize?: CoverSize } {
  const source = !usesOwnCover && book.serial?.cover ? book.serial : book;
  if (!source.cover) return { coverUrls: getCoverUrlsByBookId(book.bookId) };
  const { large, small, xxlarge } = source.cover;
  return {
    coverUrls: { large: withFormat(large), small: withFormat(small), xxlarge: withFormat(xxlarge) },
    originalCoverSize: source.originalCoverSize ?? undefined,
  };
}

export function getDisplayCoverUrl(coverUrls: CoverUrls): string {
  const widthForLargest = isIos() ? IOS_SMALL_DEVICE_MIN_WIDTH : ANDROID_SMALL_TABLET_MIN_WIDTH;
  return Dimensions.get('window').width >= widthForLargest ? coverUrls.xxlarge : coverUrls.large;
}
