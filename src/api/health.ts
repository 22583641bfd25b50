import { AccountApi } from '#/api/services';
import { isSuccess, StatusCode } from '#/api/status-code';

export class ServiceUnavailableError extends Error {
  constructor() {
    super('서버 장애 또는 점검 상태입니다.');
  }
}

/** Any response except "500" means that the store works, even a refusal. */
export const healthCheck = () =>
  AccountApi.get({
    // The check needs no login, so a "401" must not renew the token.
    config: { validateStatus: status => isSuccess(status) || status === StatusCode.UNAUTHORIZED },
    url: '/accounts/me',
    validation: status => {
      if (status === StatusCode.INTERNAL_SERVER_ERROR) throw new ServiceUnavailableError();
      return true;
    },
  });
