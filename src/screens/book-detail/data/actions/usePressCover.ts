/*
 * Logs a press on a cover and shows the image enlarged through the screen bridge.
 */
import { normalizeUrl } from '#/addresses/normalize-url';
import { Analytics } from '#/analytics/Analytics';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import type { MagicBook } from '#/models/book/magic-book';

type PressedItem = Partial<Pick<MagicBook, 'coverUrls' | 'delegateId' | 'thumbnail'>>;

/** Shows a cover in full: that of the pressed item, or the page's own. */
export function usePressCover({ book, screenName }: { book: MagicBook; screenName: string }) {
  return (item?: PressedItem): void => {
    // With || an empty thumbnail also falls through to the item's large cover, and below to the
    // page's cover. An item without images is thus logged under its own id with isProduct false.
    const image = item?.thumbnail || item?.coverUrls?.xxlarge;
    const itemId = item?.delegateId ?? book.delegateId;
    Analytics.logEvent(screenName, 'select', 'cover', { isProduct: Boolean(image), itemId });
    ScreenBridge.showZoomImage(normalizeUrl(image || book.coverUrls.xxlarge, { query: { dpi: 'xxhdpi' } }));
  };
}
