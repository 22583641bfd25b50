import type { CoverSize } from '#/api/resource-book';
import type { AdultVerificationStatus, Gender, ReadNotificationStatus, SocialProvider } from './enums';
import { mutationHook, queryHooks } from './operation-hooks';

export type MeQuery = {
  me?: {
    adultVerification: { message: string | null; status: AdultVerificationStatus } | null;
    birthYear: number | null;
    davavezizi: { hasTicket: boolean } | null;
    email: string | null;
    gender: Gender | null;
    id: string;
    idx: number;
    modifyRecord: { changeId: boolean; setPassword: boolean } | null;
    name: string | null;
    socials: { email: string; provider: SocialProvider }[] | null;
  } | null;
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
export const [useMeQuery, useInfiniteMeQuery] = queryHooks<MeQuery>(MeDocument);

export type NotificationInfoQuery = { notificationInfo?: { totalCount: number; unreadCount: number } | null };

export const NotificationInfoDocument = `query NotificationInfo {
  notificationInfo { totalCount unreadCount }
}`;
export const [useNotificationInfoQuery, useInfiniteNotificationInfoQuery] = queryHooks<NotificationInfoQuery>(NotificationInfoDocument);

type NotificationTabsQuery = { notificationTabs?: { id: number; name: string }[] | null };

export const NotificationTabsDocument = `query NotificationTabs {
  notificationTabs { id name }
}`;
export const [useNotificationTabsQuery, useInfiniteNotificationTabsQuery] = queryHooks<NotificationTabsQuery>(NotificationTabsDocument);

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
  /** Absent while unread. */
  readAt?: string | null;
  relativeCreatedAt: string;
  title: string;
};
export type NotificationsQuery = {
  notifications?: { items: NotificationItem[]; pagination: { after: string | null; hasMore: boolean } } | null;
};
export type NotificationsQueryVariables = { after?: string | null; limit?: number | null; notificationTabId?: number | null };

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
);

type ReadNotificationsMutation = { readNotification: { message: string | null; status: ReadNotificationStatus } | null };

export const ReadNotificationsDocument = `mutation ReadNotifications($tabId: Int!) {
  readNotification(tabId: $tabId) { status message }
}`;
export const useReadNotificationsMutation = mutationHook<ReadNotificationsMutation, { tabId: number }>(ReadNotificationsDocument);
