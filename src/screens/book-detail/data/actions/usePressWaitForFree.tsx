/*
 * Logs a press on the free-ticket notice of a series and explains its terms in a dialog. The terms
 * are read from the book at the time of the press, and the waiting time is turned from hours into
 * a text of days and hours.
 */
import { Analytics } from '#/analytics/Analytics';
import { TimeFormat } from '#/base/date';
import type { MagicBook } from '#/models/book/magic-book';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { WaitFreeContent } from '../../header/info/WaitFreeContent';

/** Explains the free tickets of a series. */
export function usePressWaitForFree({ book, screenName }: { book: MagicBook; screenName: string }) {
  return (): void => {
    const offer = book.serial?.waitForFree;
    Analytics.logEvent(screenName, 'select', 'wait_free', { isAvailable: !offer?.nextAvailableDate, itemId: book.delegateId });
    // The check comes after the log, so a press on a book without a series or an offer is still
    // counted.
    if (!offer) return;
    const { intervalHours, lastRestrictedEpisodes, rentalDays, rentalVolume } = offer;
    ModalHandler.showModal(ModalType.WaitFree, {
      title: '쿠보 기다리면 무료',
      content: (
        <WaitFreeContent
          lastRestrictedEpisodes={lastRestrictedEpisodes}
          rentalDays={rentalDays}
          rentalVolume={rentalVolume}
          waitFreeText={TimeFormat.convertHourToDayHourText(intervalHours)}
        />
      ),
    });
  };
}
