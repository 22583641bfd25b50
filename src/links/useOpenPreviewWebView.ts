/*
 * Navigates to the preview screen and, for a title marked as adults-only, waits for the
 * verification first.
 */
import { useNavigation } from '@react-navigation/native';
import { RouteName } from '#/base/route-names';
import { navigate } from '#/context/navigate';
import type { RouteParams } from '#/context/route-params';
import { ModalType } from '#/ui/dialog/contents';
import { useVerifyAdult } from './useVerifyAdult';

/** Opens a book's preview, if needed after the adult verification. */
export function useOpenPreviewWebView(screenName: string) {
  const navigation = useNavigation();
  const verifyAdult = useVerifyAdult(screenName, ModalType.NeedsVerifyAdultForContents);
  return async (params: RouteParams['Preview']) => {
    // A refusal ends here silently, as `verifyAdult` has already shown its modal. Without
    // `isAdultsOnly` the preview opens directly.
    if (params.isAdultsOnly && !(await verifyAdult())) return;
    navigate(navigation, RouteName.Preview, params);
  };
}
