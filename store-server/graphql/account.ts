/*
 * Resolves the account and notification fields of the GraphQL root for one call. The fields are
 * functions over the call's `account` and `reader`, so work is done just for those a query asks
 * for. Notices are filtered and cut into a page first and converted last, which spares building
 * image URLs for the rest. `readNotification` writes to the reader's own notices, so the next
 * unread count reflects it.
 */
import { dateText } from '../catalogue/books.ts';
import { coverOf, imageUrl } from '../catalogue/resource-book.ts';
import type { Call } from '../exchange.ts';
import { NOTICE_TABS, type Notice } from '../readers/notices.ts';
import { elapsedText } from './books.ts';
import { needsAccount } from './needs-account.ts';

const ADULT_MESSAGES = {
  VERIFIED: '성인 인증이 완료된 계정입니다.',
  NOT_VERIFIED: '성인 인증이 필요합니다.',
  EXPIRED: '성인 인증 유효기간이 지났습니다.',
};

/**
 * A text names an icon drawn separately for each theme; otherwise the picture is a book, whose
 * cover serves both themes.
 */
function pictureOf(domain: string, picture: Notice['picture']) {
  if (typeof picture === 'string') {
    const sign = (theme: string) => imageUrl(domain, `/art/menu/${encodeURIComponent(picture)}?theme=${theme}`);
    return { type: 'icon', light: sign('light'), dark: sign('dark'), originalCoverSize: null };
  }
  const cover = coverOf(domain, picture.id, false).large;
  return { type: 'book', light: cover, dark: cover, originalCoverSize: picture.work.coverSize };
}

/**
 * A `landing` that starts with "/" is made absolute on the store's domain, and any other is passed
 * on unchanged. `readAt` stays `null` for an unread notice.
 */
const toNotification = (domain: string, notice: Notice) => ({
  id: notice.id,
  notificationTabId: notice.tabId,
  title: notice.title,
  message: notice.message,
  messageType: notice.kind,
  campaignId: notice.campaign,
  image: pictureOf(domain, notice.picture),
  landingUrl: notice.landing.startsWith('/') ? `https://${domain}${notice.landing}` : notice.landing,
  createdAt: dateText(notice.at),
  relativeCreatedAt: elapsedText(notice.at),
  readAt: notice.readAt === null ? null : dateText(notice.readAt),
});

export const accountRoot = (call: Call) => {
  const { account, reader, place } = call;
  return {
    // A guest gets `null`. `name` has to follow the spread, since it replaces the account's own
    // `name` with the full name.
    me: () =>
      account && {
        ...account,
        name: account.fullName,
        adultVerification: { status: reader.adult, message: ADULT_MESSAGES[reader.adult] },
        modifyRecord: { changeId: reader.hasChangedId, setPassword: reader.hasPassword },
        davavezizi: { hasTicket: reader.hasTicket },
      },
    notificationInfo: () => ({
      totalCount: reader.notices.length,
      unreadCount: reader.notices.filter(({ readAt }) => readAt === null).length,
    }),
    notificationTabs: () => NOTICE_TABS,
    notifications: ({
      notificationTabId,
      limit,
      after,
    }: {
      notificationTabId?: number | null;
      limit?: number | null;
      after?: string | null;
    }) => {
      // `null`, a missing id and 0 (the "전체" tab) all mean no filter.
      const notices = reader.notices.filter(({ tabId }) => !notificationTabId || tabId === notificationTabId);
      // The cursor is the id of the last notice already sent. If that is at index 49, the page
      // starts at 50. An unknown id gives -1 + 1 = 0, so paging starts over.
      const start = after ? notices.findIndex(({ id }) => id === after) + 1 : 0;
      const end = start + (limit ?? 50);
      const items = notices.slice(start, end);
      return {
        items: items.map(notice => toNotification(place.domain, notice)),
        pagination: { after: items.at(-1)?.id ?? null, hasMore: end < notices.length },
      };
    },
    readNotification: ({ tabId }: { tabId: number }) => {
      needsAccount(call);
      // `??=` keeps the time of notices that were read before.
      for (const notice of reader.notices) if (!tabId || notice.tabId === tabId) notice.readAt ??= Date.now();
      return { status: 'SUCCESS', message: null };
    },
  };
};
