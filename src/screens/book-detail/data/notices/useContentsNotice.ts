/*
 * Prepares a book's events and notices for display and handles the presses on them. Each of the
 * two lists has its own open state, and a press is logged before the list or the link reacts. The
 * log entries share the book's id and the screen's name.
 */
import { useState } from 'react';
import { convertQuvoUrl } from '#/addresses/urls';
import { Analytics } from '#/analytics/Analytics';
import type { BookBanner } from '#/api/books';
import { fire } from '#/bridges/host-module';
import { useLinkOpenQuvo } from '#/links/useLinkOpenQuvo';
import type { ContentsNotice } from '#/models/book/contents-home-data';
import type { NoticeContext } from '../../page-props';

/** Folds a list of notices, unless it always shows everything. */
function useToggleNotice(notices: readonly BookBanner[] = [], isAlwaysFoldable = false) {
  const [isOpened, setIsOpened] = useState(false);
  const isFoldable = notices.length > 1 || isAlwaysFoldable;
  // A list that can't fold ignores the call, so `isOpened` stays `false` for a single event
  // however often it is pressed.
  return { isFoldable, isOpened, toggle: (value: boolean) => void (isFoldable && setIsOpened(value)) };
}

interface Options {
  contentsNotice: ContentsNotice;
  delegateId: string;
  screenName: string;
}

export function useContentsNotice({ contentsNotice, delegateId, screenName }: Options): NoticeContext {
  const { davavezizi, events, notices, tts } = contentsNotice;
  const openLink = useLinkOpenQuvo(screenName);
  const eventList = useToggleNotice(events);
  // Only a lone notice whose message is exactly '' can't fold. One with text can, and so can one
  // whose message is `undefined`. No notices at all also gives `true`, so check `hasNotices` as
  // well.
  const noticeList = useToggleNotice(notices, !(notices.length === 1 && notices[0]!.message === ''));
  const log = (target: string, params?: object) => Analytics.logEvent(screenName, 'select', target, { itemId: delegateId, ...params });

  return {
    contentsNotice,
    hasEvents: events.length > 0,
    hasNotices: notices.length > 0,
    isDavavezizi: davavezizi,
    isNeedFoldEvent: eventList.isFoldable,
    isNeedFoldNotice: noticeList.isFoldable,
    isOpenedEvent: eventList.isOpened,
    isOpenedNotice: noticeList.isOpened,
    isTts: tts,
    onPressEvent: (title, landingUrl) => () => {
      // Comes before the log, so a press on an event without a page leaves no entry.
      if (!landingUrl) return;
      log('event', { landingUrl });
      fire(openLink({ title, url: convertQuvoUrl(landingUrl), useSsoLink: true, utmCampaign: 'select_event' }));
    },
    onPressNotice: isOpened => () => {
      log('notice');
      noticeList.toggle(isOpened);
    },
    onPressToggle: kind => isOpened => {
      log(`${kind}_more`);
      (kind === 'event' ? eventList : noticeList).toggle(isOpened);
    },
  };
}
