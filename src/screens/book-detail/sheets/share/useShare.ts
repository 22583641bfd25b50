/*
 * Creates an invite link for a book, opens the system's share dialog with it and logs the outcome.
 * The tap is logged first, the share itself only after the dialog reports it.
 */
import { Share } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import { FlagKey } from '#/api/feature-flags';
import { Logger } from '#/base/Logger';
import { RouteName } from '#/base/route-names';
import { isIos } from '#/bridges/platform';
import { useScreenName } from '#/context/route';
import type { RouteParams } from '#/context/route-params';
import { useFeatureFlag } from '#/context/useFeatureFlag';
import { followScreen } from '#/store/late-answers';

/**
 * React Native's `url` field works on iOS only, so elsewhere the link travels as the message.
 */
const openShareDialog = (url: string, title: string) =>
  isIos() ? Share.share({ url }) : Share.share({ message: url, title }, { dialogTitle: `<${title}>(을)를 공유합니다` });

/** Hands an invite link for the book to the system's share dialog, which opens over the page that the sheet was on. */
export function useShare({
  bookId,
  categoryId,
  delegateId,
  displayTitle,
  genre,
  parentCategoryName,
}: RouteParams['ContentsHomeShareSheet']) {
  const screenName = useScreenName();
  const linkType = useFeatureFlag(FlagKey.AppGenerateInviteUrlType);

  const share = async () => {
    Analytics.logEvent(screenName, 'select', 'share', { itemId: delegateId });
    // Taken before the link is requested, so that the check afterwards can tell whether the user
    // has moved on in the meantime.
    const isSameScreen = followScreen();
    const request = {
      campaign: 'Contents Home Share',
      source: 'Inapp Share',
      targetId: bookId,
      fallbackUrl: `/books/${bookId}`,
      navigation: { screen: RouteName.ContentsHome, params: [bookId, 'share'] },
    };
    const url = await Analytics.generateInviteUrl(request, linkType);
    // Without a link, or on another screen by now, it ends quietly and no dialog pops up.
    if (!url || !isSameScreen()) return;
    const { action } = await openShareDialog(url, displayTitle);
    if (action !== Share.sharedAction) return;
    Analytics.logShare({
      itemCategory: categoryId,
      itemGenre: genre,
      itemId: delegateId,
      itemName: displayTitle,
      itemParentCategory: parentCategoryName,
      url,
    });
  };
  // Failures of any step end up in the log, so callers need no error handling of their own.
  return () => share().catch((error: unknown) => Logger.warn(error));
}
