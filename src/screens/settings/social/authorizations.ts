import { useMutation } from '@tanstack/react-query';
import { SocialProvider } from '#/api/graphql/enums';
import { connectNaver, connectPlatform, disconnectPlatform, getNaverUserInfo } from '#/api/social-accounts';
import { AccountBridge } from '#/bridges/AccountBridge';
import { QueryKey } from '#/store/QueryKey';

/** Error message that marks a link as cancelled by the user. */
export const CANCELLED = 'cancel';

interface Authorization {
  /** Resolves to the linked account's e-mail address. `isSameUser` checks that the user who pressed is still signed in. */
  connect(isSameUser: () => boolean): Promise<string | undefined>;
  disconnect(isSameUser: () => boolean): Promise<unknown>;
}

async function logIn(provider: SocialProvider, screenName: string): Promise<string> {
  const login = await AccountBridge.tryPlatformLogin(provider, screenName);
  if (!login) throw new Error('연동 중 오류가 발생했습니다.');
  if (login.idToken) return login.idToken;
  throw new Error(login.isCancel ? CANCELLED : '아이디 토큰 값이 존재하지 않습니다.');
}

/** The request changes the social accounts of the user who is signed in, which must not be another one by then. */
function refuseOtherUser(isSameUser: () => boolean): void {
  if (!isSameUser()) throw new Error(CANCELLED);
}

function useDisconnect(provider: SocialProvider) {
  const { mutateAsync } = useMutation({ mutationKey: QueryKey.DisconnectPlatform(provider), mutationFn: disconnectPlatform });
  return async (isSameUser: () => boolean) => {
    await AccountBridge.tryPlatformLogout(provider.toLowerCase());
    refuseOtherUser(isSameUser);
    await mutateAsync(provider);
  };
}

export function usePlatformAuthorization(provider: SocialProvider, screenName: string): Authorization {
  const { mutateAsync } = useMutation({ mutationKey: QueryKey.ConnectPlatform(provider), mutationFn: connectPlatform });
  return {
    async connect(isSameUser) {
      const idToken = await logIn(provider, screenName);
      refuseOtherUser(isSameUser);
      return (await mutateAsync({ auth: { idToken }, provider }))?.email;
    },
    disconnect: useDisconnect(provider),
  };
}

const { Naver } = SocialProvider;

/** Naver's login returns a token that must first be exchanged for another one. */
export function useNaverAuthorization(screenName: string): Authorization {
  const { mutateAsync: getUserInfo } = useMutation({ mutationKey: QueryKey.NaverUserInfo, mutationFn: getNaverUserInfo });
  const { mutateAsync: link } = useMutation({ mutationKey: QueryKey.ConnectPlatform(Naver), mutationFn: connectNaver });
  return {
    async connect(isSameUser) {
      const userInfo = await getUserInfo(await logIn(Naver, screenName));
      if (!userInfo) throw new Error('네이버 계정정보가 없습니다.');
      refuseOtherUser(isSameUser);
      return (await link({ auth: { token: userInfo.token } }))?.email;
    },
    disconnect: useDisconnect(Naver),
  };
}
