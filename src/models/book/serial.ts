/*
 * Reduces a served serial to the fields that the book model keeps, and extends its wait-for-free
 * offer with a progress from the remaining time and a text to show.
 */
import type { ResourceSerial, ResourceWaitForFree } from '#/api/resource-book';
import { TimeFormat } from '#/base/date';
import type { BookSerial, WaitForFree } from './magic-book';

/** Returns `null` for a wait-for-free offer without terms: it can't be explained, so the book shows only its badge. */
function getWaitForFree(served: ResourceWaitForFree): WaitForFree | null {
  const { intervalHours, nextAvailableDate, rentalVolume } = served;
  // Zero is a valid term; a plain truthiness check would drop such an offer.
  if (intervalHours === undefined || rentalVolume === undefined) return null;
  // Putting the checked values back makes both terms required in the type, which `served` leaves
  // optional.
  const offer = { ...served, intervalHours, rentalVolume };
  // Without a next date there is nothing to wait for, so the progress is full.
  if (!nextAvailableDate) return { ...offer, progress: 1, remainingTimeText: `지금 ${rentalVolume}편 무료` };
  return {
    ...offer,
    progress: 1 - TimeFormat.remainTimeDecimal(nextAvailableDate, intervalHours),
    remainingTimeText: TimeFormat.remainTimeText(nextAvailableDate),
  };
}

/**
 * `waitForFree` is `null` both for a serial without an offer and for an offer without terms, while
 * a missing serial gives `undefined`.
 */
export function getSerial(serial?: ResourceSerial | null): BookSerial | undefined {
  if (!serial) return undefined;
  return {
    headerImage: serial.headerImage,
    isEntireSeriesPreExclusive: serial.isEntireSeriesPreExclusive,
    isNewEpisodePreExclusive: serial.isNewEpisodePreExclusive,
    lastOpenedEpisodeDate: serial.lastOpenedEpisodeDate,
    purchase: serial.purchase,
    purchaseAll: serial.purchaseAll,
    rental: serial.rental,
    rentalAll: serial.rentalAll,
    serialId: serial.serialId,
    title: serial.title,
    total: serial.total,
    unit: serial.unit,
    waitForFree: serial.waitForFree ? getWaitForFree(serial.waitForFree) : null,
  };
}
