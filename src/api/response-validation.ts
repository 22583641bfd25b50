import { AxiosError, type AxiosResponse } from 'axios';
import { getFullUrl } from '#/api/http-reports';
import { isSuccess, StatusCode } from '#/api/status-code';
import { Logger, LogLevel } from '#/base/Logger';

/** Whether a call accepts the status of its response. An error that a validation throws becomes the call's error. */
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

/** Also accepts "404", for data that may be missing. */
export const acceptMissing: Validation = (status, response) => status === StatusCode.NOT_FOUND || defaultValidation(status, response);

/** Rejects "401" too, for changes that are confirmed to the user: without a login, nothing was changed. */
export const acceptSuccessOnly: Validation = (status, response) => defaultValidation(status, response) && isSuccess(status);

/** Throws expected failures to the caller without reporting them. */
export const expectFailure =
  (isExpected: (response: AxiosResponse) => boolean, validation: Validation = defaultValidation): Validation =>
  (status, response) => {
    if (!isExpected(response)) return validation(status, response);
    throw new AxiosError(`Expected: ${status}`, AxiosError.ERR_BAD_REQUEST, response.config, response.request, response);
  };
