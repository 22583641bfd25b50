/*
 * Returns the press handler of the provider buttons. A press checks the network and the session,
 * then the stored status decides: without a link it logs in at the provider and links, with one it
 * asks for confirmation and unlinks. Success ends in `showResult`, a failed link in
 * `handleLinkFailure` and a failed unlink in a dialog. Each press makes its own `isSameUser`,
 * which is passed down so that late answers don't reach another user.
 */
import { Analytics } from '#/analytics/Analytics';
import { SocialProvider } from '#/api/graphql/enums';
import { SettingsBridge } from '#/bridges/SettingsBridge';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { signIn } from '#/models/account/sign-in';
import { SocialAccountName } from '#/models/settings/account-setting-titles';
import { isSignedInAs } from '#/store/late-answers';
import { useSlice } from '#/store/useQuerySelector';
import { DefaultCancelButton, DefaultConfirmButton, ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { checkNetwork } from '#/ui/network-error/check-network';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { useNaverAuthorization, usePlatformAuthorization } from './authorizations';
import { handleLinkFailure } from './link-failure';

/** Links the account with the user's account at a provider, or takes the link back. */
export function useSocialLogin(screenName: string) {
  const account = useSlice('Account');
  const once = useOnceAtATime();
  // These are hooks, so all four run on every render in the same order. `link` and `unlink` index
  // the object by provider, so its keys must match the values of `SocialProvider`.
  const authorizations = {
    APPLE: usePlatformAuthorization(SocialProvider.Apple, screenName),
    GOOGLE: usePlatformAuthorization(SocialProvider.Google, screenName),
    KAKAO: usePlatformAuthorization(SocialProvider.Kakao, screenName),
    NAVER: useNaverAuthorization(screenName),
  };

  const select = (target: string, params: object) => Analytics.logEvent(screenName, 'select', target, params);

  // A link passes the account's address and an unlink passes none. The same value picks the
  // wording of the toast and becomes the status that the next press tests.
  const showResult = (provider: SocialProvider, email = '') => {
    ToastHandler.showToast(ToastType.SocialLogin, {
      text: `${SocialAccountName[provider]} 계정 연동이 ${email ? '완료' : '해제'}되었습니다.`,
    });
    // Both levels are copied, so the links with other providers are kept.
    account.write(current => ({ ...current, socialAccountStatus: { ...current.socialAccountStatus, [provider]: email } }));
  };

  const link = async (provider: SocialProvider, isSameUser: () => boolean) => {
    select(provider.toLowerCase(), { isConnecting: true });
    // With both handlers in one `then`, the second sees failures of `connect` but not an error
    // thrown by `showResult`.
    await authorizations[provider].connect(isSameUser).then(
      async email => {
        if (isSameUser()) showResult(provider, email);
      },
      (failure: unknown) => handleLinkFailure(failure, provider, screenName, isSameUser),
    );
  };

  const unlink = async (provider: SocialProvider, isSameUser: () => boolean) => {
    // The previous user was asked to confirm, not this one.
    if (!isSameUser()) return;
    const platform = provider.toLowerCase();
    // Logged after the confirmation, so a dismissed dialog leaves just the cancel event.
    select(platform, { isConnecting: false });
    await authorizations[provider].disconnect(isSameUser).then(
      async () => {
        if (isSameUser()) showResult(provider);
        // Not tied to `isSameUser`: the link is gone once `disconnect` resolves, whoever is signed
        // in by now.
        SettingsBridge.tryResetLastLoginMethod(platform);
      },
      () => isSameUser() && ModalHandler.showModal(ModalType.SocialAccountInternalError),
    );
  };

  const confirmUnlink = (provider: SocialProvider, onConfirm: () => unknown) => {
    // Shared by the button, the backdrop and the back key, so all three ways out are logged alike.
    const cancel = () => {
      select('cancel_discnct', { platform: provider.toLowerCase() });
      return true;
    };
    ModalHandler.addActionButton({ ...DefaultCancelButton, onPress: cancel })
      .addActionButton({ ...DefaultConfirmButton, onPress: onConfirm })
      .showModal(ModalType.DisconnectSocialAccount, {
        content: `${SocialAccountName[provider]} 계정 연동을 해제하시겠습니까?`,
        onBackdrop: cancel,
        onBackKey: cancel,
      });
  };

  /** Handles the press on a provider's button. Further presses are ignored until the link has changed. */
  return (provider: SocialProvider) =>
    once(provider, async () => {
      if (!(await checkNetwork())) return ModalHandler.showModal(ModalType.NetworkError);
      const { socialAccountStatus, user } = account.read();
      // `Boolean(user)` keeps a guest from passing, whatever `isSignedInAs` answers for an
      // undefined index.
      const isSameUser = () => Boolean(user) && isSignedInAs(user?.idx);
      // A guest only signs in here, to see first which accounts are already linked.
      if (!isSameUser()) return signIn();
      if (!socialAccountStatus[provider]) return link(provider, isSameUser);
      // `confirmUnlink` returns without waiting for the user's answer, which ends the outer
      // `once`. The confirmed unlink therefore claims the provider again.
      return confirmUnlink(provider, () => once(provider, () => unlink(provider, isSameUser)));
    });
}
