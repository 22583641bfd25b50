import { isAxiosError } from 'axios';
import { Analytics } from '#/analytics/Analytics';
import { Crashlytics } from '#/analytics/Crashlytics';
import type { SocialProvider } from '#/api/graphql/enums';
import type { SocialRefusal } from '#/api/social-accounts';
import { StatusCode } from '#/api/status-code';
import { AccountBridge } from '#/bridges/AccountBridge';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { CANCELLED } from './authorizations';

/** Logs out at the provider, and shows errors that the user can act on. Another user sees nothing. */
export async function handleLinkFailure(
  failure: unknown,
  provider: SocialProvider,
  screenName: string,
  isSameUser: () => boolean,
): Promise<void> {
  const platform = provider.toLowerCase();
  await AccountBridge.tryPlatformLogout(platform).catch(() => {});
  if (!isSameUser()) return;

  if (!(failure instanceof Error)) {
    ModalHandler.showModal(ModalType.SocialAccountInternalError);
    Crashlytics.nonFatal({ message: '알 수 없는 에러가 발생했습니다.' }, `${provider} Unknown Error`);
  } else if (failure.message === CANCELLED) {
    Analytics.logEvent(screenName, 'select', 'cancel_connect', { platform });
  } else if (isAxiosError<SocialRefusal | null>(failure)) {
    const { data, status } = failure.response ?? {};
    // Other errors were already reported by the request.
    if (status !== StatusCode.BAD_REQUEST && status !== StatusCode.FORBIDDEN) return;
    const { error: code, message, title } = data ?? {};
    // A refusal that doesn't come from the account service has no message.
    if (message) ModalHandler.showModal(ModalType.SocialAccountError, { title, content: message });
    else ModalHandler.showModal(ModalType.SocialAccountInternalError);
    Crashlytics.nonFatal({ code, message, statusCode: status, title }, `${provider} Connect API Error`);
  } else {
    const { message, name } = failure;
    ModalHandler.showModal(ModalType.SocialAccountInternalError);
    Crashlytics.nonFatal({ message, name }, `${provider} Sync API Error`);
  }
}
