/*
 * Defines the GraphQL operations for the user's profile and notifications: the document text, the
 * types of the answer and the hooks built from both. A query's answer passes through a reader that
 * puts null or a default where a field has no usable value, so components can rely on the declared
 * shape. Documents and readers have to change together, because a field that is read but not
 * requested ends up as its fallback. The mutation at the end has no reader.
 */
import {
  flag,
  isRecord,
  key,
  list,
  number,
  oneOf,
  optional,
  orElse,
  orNull,
  type Reader,
  record,
  some,
  text,
  withAny,
} from '#/api/readers';
import { type CoverSize, coverSize } from '#/api/resource-book';
import { AdultVerificationStatus, Gender, type ReadNotificationStatus, SocialProvider } from './enums';
import { mutationHook, queryHooks } from './operation-hooks';

export type MeQuery = {
  me?: {
    adultVerification: { message: string | null; status: AdultVerificationStatus | null } | null;
    birthYear: number | null;
    davavezizi: { hasTicket: boolean } | null;
    email: string | null;
    gender: Gender | null;
    id: string;
    /**
     * Has no null in its type and no default in the reader, unlike the other fields of the
     * profile, so a profile can't be read without it.
     */
    idx: number;
    modifyRecord: { changeId: boolean; setPassword: boolean } | null;
    name: string | null;
    socials: { email: string; provider: SocialProvider }[] | null;
  } | null;
};

/**
 * Strips null and undefined from the answer's type, so that the readers below can pick nested
 * types by index and the compiler reports a reader that drifts from `MeQuery`.
 */
type Me = NonNullable<MeQuery['me']>;
/**
 * `idx` alone has no fallback and so decides whether a profile is usable. `{ idx: 7 }` still gives
 * a profile with fallbacks for the rest, while `{ name: 'A' }` gives none.
 */
const me = record<Me>({
  adultVerification: orNull(
    record<NonNullable<Me['adultVerification']>>({ message: orNull(text), status: orNull(oneOf(AdultVerificationStatus)) }),
  ),
  birthYear: orNull(number),
  davavezizi: orNull(record<{ hasTicket: boolean }>({ hasTicket: orElse(flag, false) })),
  email: orNull(text),
  gender: orNull(oneOf(Gender)),
  id: orElse(text, ''),
  idx: number,
  modifyRecord: orNull(record<NonNullable<Me['modifyRecord']>>({ changeId: orElse(flag, false), setPassword: orElse(flag, false) })),
  name: orNull(text),
  socials: orNull(list(record<NonNullable<Me['socials']>[number]>({ email: orElse(text, ''), provider: oneOf(SocialProvider) }))),
});
/** Only a missing profile means that nobody is signed in. An unusable profile is an error. */
export const meAnswer: Reader<MeQuery> = value => {
  // Reading `value.me` would throw on null or undefined, so such answers leave here. Returning
  // undefined is how a reader refuses a value.
  if (!isRecord(value)) return undefined;
  const own = me(value.me);
  // A usable profile passes, and an absent or null `me` becomes `{ me: null }`, so callers have
  // one value to test. Something like `{ me: { name: 'A' } }` fits neither case and gives
  // undefined. Dropping the two comparisons would turn a signed-out user into a refused answer.
  return own || value.me === undefined || value.me === null ? { me: own ?? null } : undefined;
};

export const MeDocument = `query Me {
  me {
    id
    idx
    birthYear
    gender
    adultVerification { message status }
    email
    modifyRecord { changeId setPassword }
    name
    socials { email provider }
    davavezizi { hasTicket }
  }
}`;
/**
 * The plain hook comes first in the returned pair and the paged one second, so the order of the
 * names matters. The cache key is taken from the operation name in the document, here `['Me']`;
 * renaming the query changes the key.
 */
export const [useMeQuery, useInfiniteMeQuery] = queryHooks<MeQuery>(MeDocument, meAnswer);

export type NotificationInfoQuery = { notificationInfo?: { totalCount: number; unreadCount: number } | null };

export const NotificationInfoDocument = `query NotificationInfo {
  notificationInfo { totalCount unreadCount }
}`;
/**
 * A missing count becomes 0 on its own, so `{ unreadCount: 3 }` is read as 3 unread of a total of
 * 0 and isn't dropped.
 */
export const [useNotificationInfoQuery, useInfiniteNotificationInfoQuery] = queryHooks<NotificationInfoQuery>(
  NotificationInfoDocument,
  record<NotificationInfoQuery>({
    notificationInfo: optional(
      record<NonNullable<NotificationInfoQuery['notificationInfo']>>({ totalCount: orElse(number, 0), unreadCount: orElse(number, 0) }),
    ),
  }),
);

/** The id 0 stands for the notifications of all tabs. */
type NotificationTab = { id: number; name: string };
type NotificationTabsQuery = { notificationTabs: NotificationTab[] };

export const NotificationTabsDocument = `query NotificationTabs {
  notificationTabs { id name }
}`;
/**
 * A tab without a numeric `id` gets 0, the id of the tab for all notifications, while `name` has
 * no fallback.
 */
export const [useNotificationTabsQuery, useInfiniteNotificationTabsQuery] = queryHooks<NotificationTabsQuery>(
  NotificationTabsDocument,
  record<NotificationTabsQuery>({ notificationTabs: some(record<NotificationTab>({ id: orElse(number, 0), name: key })) }),
);

export type NotificationItem = {
  campaignId: string | null;
  createdAt: string;
  id: string;
  image: {
    dark: string | null;
    light: string | null;
    originalCoverSize: CoverSize | null;
    type: string | null;
  } | null;
  landingUrl: string | null;
  message: string | null;
  messageType: string | null;
  notificationTabId: number;
  /** `undefined` while the notification is unread. */
  readAt?: string | null;
  relativeCreatedAt: string;
  title: string;
};
export type NotificationsQuery = {
  notifications?: { items: NotificationItem[]; pagination: { after: string | null; hasMore: boolean } } | null;
};
/**
 * The fields of the inner record have fallbacks throughout, so by itself it has no field that
 * would refuse an empty item. That is why `withAny` wraps it with the names of the fields that
 * give an item its substance.
 */
const notification = withAny(
  ['id', 'message', 'title'],
  record<NotificationItem>({
    campaignId: orNull(text),
    createdAt: orElse(text, ''),
    id: orElse(text, ''),
    image: orNull(
      record<NonNullable<NotificationItem['image']>>({
        dark: orNull(text),
        light: orNull(text),
        originalCoverSize: orNull(coverSize),
        type: orNull(text),
      }),
    ),
    landingUrl: orNull(key),
    message: orNull(text),
    messageType: orNull(text),
    notificationTabId: orElse(number, 0),
    readAt: optional(text),
    relativeCreatedAt: orElse(text, ''),
    title: orElse(text, ''),
  }),
);
type NotificationsPage = NonNullable<NotificationsQuery['notifications']>;
/**
 * Unreadable pagination counts as the last page, with `after` null and `hasMore` false, so the
 * items that did arrive can still be shown. `items` has no such default.
 */
const notificationsAnswer = record<NotificationsQuery>({
  notifications: optional(
    record<NotificationsPage>({
      items: list(notification),
      pagination: orElse(record<NotificationsPage['pagination']>({ after: orNull(key), hasMore: orElse(flag, false) }), {
        after: null,
        hasMore: false,
      }),
    }),
  ),
});
/**
 * `after` is the cursor found in the previous page's `pagination.after`. The paged hook merges a
 * page parameter such as `{ after }` over these variables, so `limit` and `notificationTabId` stay
 * the same from page to page.
 */
export type NotificationsQueryVariables = { after?: string | null; limit?: number | null; notificationTabId?: number | null };

/**
 * The three variables are nullable in the document as well as in the type, which allows the hook
 * to be called without variables.
 */
export const NotificationsDocument = `query Notifications($notificationTabId: Int, $limit: Int, $after: String) {
  notifications(notificationTabId: $notificationTabId, limit: $limit, after: $after) {
    items {
      id
      notificationTabId
      title
      message
      messageType
      campaignId
      image {
        type
        dark
        light
        originalCoverSize { height width }
      }
      landingUrl
      createdAt
      relativeCreatedAt
      readAt
    }
    pagination { after hasMore }
  }
}`;
export const [useNotificationsQuery, useInfiniteNotificationsQuery] = queryHooks<NotificationsQuery, NotificationsQueryVariables>(
  NotificationsDocument,
  notificationsAnswer,
);

type ReadNotificationsMutation = { readNotification: { message: string | null; status: ReadNotificationStatus } | null };

export const ReadNotificationsDocument = `mutation ReadNotifications($tabId: Int!) {
  readNotification(tabId: $tabId) { status message }
}`;
/**
 * `mutationHook` takes no reader, so the declared answer type isn't checked at run time, and
 * callers have to handle a null `readNotification`.
 */
export const useReadNotificationsMutation = mutationHook<ReadNotificationsMutation, { tabId: number }>(ReadNotificationsDocument);
