/*
 * Creates one client for each base address, which the API modules share, and wraps a reader of
 * plain data in a reader of the store server's answers. A module passes its own data reader to
 * `storeAnswer` and hands the result to a client as `read`, as the modules for sets and the store
 * home do.
 */
import {
  ACCOUNT_API_URL,
  BOOK_API_URL,
  DEBUG_VIEW_API_URL,
  READING_DATA_API_URL,
  SEARCH_API_URL,
  VADOZIZEZ_API_URL,
  VADOZIZEZ_SERVER_API_URL,
} from '#/addresses/base-urls';
import { flag, isRecord, optional, orElse, type Reader, record, text } from '#/api/readers';
import { RestfulApi } from '#/api/RestfulApi';

const JSON_BODY = { 'Content-Type': 'application/json' };

export const AccountApi = new RestfulApi(ACCOUNT_API_URL, JSON_BODY);
/** The API of the store's web site. */
export const DavoziradIda = new RestfulApi(VADOZIZEZ_API_URL);
/** The store server. */
export const VarazudedUrodudEru = new RestfulApi(VADOZIZEZ_SERVER_API_URL);
export const SearchApi = new RestfulApi(SEARCH_API_URL);
export const ReadingDataApi = new RestfulApi(READING_DATA_API_URL, JSON_BODY);
export const BookApi = new RestfulApi(BOOK_API_URL);
export const DebugViewApi = new RestfulApi(DEBUG_VIEW_API_URL, JSON_BODY);

export type StoreAnswer<Data> = { data: Data; message?: string; success: boolean };

/** Returns null if the store server refuses, which it may do with a success status. */
export const storeAnswer = <Data extends object>(data: Reader<Data>): Reader<StoreAnswer<Data> | null> => {
  const read = record<{ data: object; message?: string; success: boolean }>({
    data,
    message: optional(text),
    success: orElse(flag, true),
  }) as Reader<StoreAnswer<Data>>;
  // The refusal is checked before `data` is read, so `{ success: false }` without data gives null.
  // An answer that doesn't mention `success` goes on to `read`.
  return value => (isRecord(value) && flag(value.success) === false ? null : read(value));
};
