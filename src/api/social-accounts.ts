import type { SocialProvider } from '#/api/graphql/enums';
import { acceptSuccessOnly } from '#/api/response-validation';
import { AccountApi } from '#/api/services';

interface LinkedAccount {
  email?: string;
}

/** How the account service refuses a link, with the statuses 400 and 403. */
export interface SocialRefusal {
  error?: string;
  title?: string;
  message?: string;
}

const post = async <Result>(path: string, params?: object, validation?: typeof acceptSuccessOnly) =>
  AccountApi.post<Result>({ url: `/api/social/${path}`, params, useCamelize: true, validation });

// What is confirmed to the user must have been done: a login that has ended counts as a failure.
export const connectPlatform = (params: { auth: { idToken: string }; provider: SocialProvider }) =>
  post<LinkedAccount>(`${params.provider.toLowerCase()}/connect`, params, acceptSuccessOnly);

export const connectNaver = (params: { auth: { token: string } }) => post<LinkedAccount>('naver/connect', params, acceptSuccessOnly);

export const disconnectPlatform = (provider: SocialProvider) => post(`${provider.toLowerCase()}/disconnect`, undefined, acceptSuccessOnly);

/** Turns the token of a login at Naver into the one that `connectNaver` takes. */
export const getNaverUserInfo = (refreshToken: string) => post<{ token: string }>('naver/user-info', { refreshToken });
