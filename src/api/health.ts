import { AccountApi } from '#/api/services';
import { isSuccess, StatusCode } from '#/api/status-code';

/** The store is down or under maintenance. */
export class ServiceUnavailableError extends Error {
  constructor() {
    super('서버 장애 또는 점검 상태입니다.');
  }
}

/** Any answer but "500" tells that the store works, a refusal too. */
export const healthCheck = () =>
  AccountApi.get({
    // Nobody needs to be signed in: no token is renewed for it.
    config: { validateStatus: status => isSuccess(status) || status === StatusCode.UNAUTHORIZED },
    url: '/accounts/me',
    validation: status => {
      if (status === StatusCode.INTERNAL_SERVER_ERROR) throw new ServiceUnavailableError();
      return true;
    },
  });
