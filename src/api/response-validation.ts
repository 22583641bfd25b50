import { AxiosError, type AxiosResponse } from 'axios';
import { getFullUrl } from '#/api/http-reports';
import { isSuccess, StatusCode } from '#/api/status-code';
import { Logger, LogLevel } from '#/base/Logger';

/** Whether a status is an accepted outcome of a call; what it throws becomes the call's failure. */
export type Validation = (status: number, response: AxiosResponse) => boolean;

export const defaultValidation: Validation = (status, { config }) => {
  const isAccepted = isSuccess(status) || status === StatusCode.UNAUTHORIZED;
  Logger.api({
    detail: getFullUrl(config),
    message: String(status),
    ...(!isAccepted && { logLevel: LogLevel.error }),
  });
  return isAccepted;
};

/** For what may be missing: "404" is an answer too. */
export const acceptMissing: Validation = (status, response) => status === StatusCode.NOT_FOUND || defaultValidation(status, response);

/** For changes that are confirmed to the user: one that wants a login first was not done. */
export const acceptSuccessOnly: Validation = (status, response) => defaultValidation(status, response) && isSuccess(status);

/** For failures that tell the caller something: they reach it, but nobody else needs to hear of them. */
export const expectFailure =
  (isExpected: (response: AxiosResponse) => boolean, validation: Validation = defaultValidation): Validation =>
  (status, response) => {
    if (!isExpected(response)) return validation(status, response);
    throw new AxiosError(`Expected: ${status}`, AxiosError.ERR_BAD_REQUEST, response.config, response.request, response);
  };
