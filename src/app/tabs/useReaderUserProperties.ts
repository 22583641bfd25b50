import { useEffect } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { UserProperty } from '#/analytics/user-property';
import { getShortDateString } from '#/base/date';
import type { OpenedBook } from '#/bridges/host-contract';
import { LibraryBridge } from '#/bridges/LibraryBridge';

/** Reports an opened store book to analytics. An episode counts under its series. */
function noteOpened({ delegateTitle, id, isLocal, seriesId, title }: OpenedBook): void {
  if (isLocal) return;
  void Analytics.setUserProperties({
    [UserProperty.LAST_VIEWER_OPEN_DATE]: getShortDateString(),
    [UserProperty.LAST_VIEWER_OPEN_ITEM_ID]: seriesId || id,
    [UserProperty.LAST_VIEWER_OPEN_ITEM_EPISODE_ID]: seriesId ? id : null,
    [UserProperty.LAST_VIEWER_OPEN_ITEM_NAME]: seriesId ? delegateTitle : title,
    [UserProperty.LAST_VIEWER_OPEN_ITEM_EPISODE_NAME]: seriesId ? title : null,
  });
}

export function useReaderUserProperties(): void {
  useEffect(() => LibraryBridge.addBookOpenEventListener(noteOpened), []);
}
