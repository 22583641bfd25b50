import * as Sentry from '@sentry/react-native';
import { type AxiosError, AxiosHeaders, type AxiosRequestConfig, type AxiosResponse } from 'axios';
import { ACCOUNT_API_URL } from '#/addresses/base-urls';

const SECRET_HEADER = /authorization|cookie/i;

/** The base URL is added only if `url` is empty or starts with a slash. */
export function getFullUrl({ baseURL = '', url = '' }: AxiosRequestConfig): string {
  return url && !url.startsWith('/') ? url : baseURL + url;
}

/** Requests to the account service and their responses contain credentials. */
const isAccountRequest = (config: AxiosRequestConfig) =>
  config.baseURL === ACCOUNT_API_URL || getFullUrl(config).startsWith(ACCOUNT_API_URL);

/** Removes credentials from an error's request, since the error may end up anywhere. */
export function dropCredentials({ config, response }: AxiosError): void {
  for (const request of [config, response?.config]) if (request && isAccountRequest(request)) delete request.data;
}

/** Describes a request for reports outside the app, without session headers and credentials. */
export function describeRequest(config: AxiosRequestConfig) {
  const { data, params } = isAccountRequest(config) ? {} : config;
  const headers = Object.entries(AxiosHeaders.from(config.headers as AxiosHeaders | undefined).toJSON());
  return {
    data,
    headers: Object.fromEntries(headers.filter(([name]) => !SECRET_HEADER.test(name))),
    method: config.method,
    params,
    url: config.url,
  };
}

export const describeResponse = ({ config, data, status }: AxiosResponse) => ({
  data: isAccountRequest(config) ? undefined : data,
  status,
});

function describeError({ name, message, code, status, config }: AxiosError) {
  return { name, message, code, status, config: config && { baseURL: config.baseURL, ...describeRequest(config) } };
}

export function addHttpBreadcrumb({ config, status }: AxiosResponse): void {
  const { data, headers, method, params } = describeRequest(config);
  Sentry.addBreadcrumb({
    type: 'http',
    data: { headers, method, requestData: data, requestParams: params, status_code: status, url: getFullUrl(config) },
  });
}

export function report(error: unknown, extras: Record<string, unknown>, fingerprint: string[]): void {
  Sentry.withScope(scope => {
    scope.setExtras(extras);
    scope.setFingerprint(fingerprint);
    Sentry.captureException(error);
  });
}

/** `message` names the request that failed. */
export function reportAndThrow(error: AxiosError, message: string, extras: Record<string, unknown> = {}): never {
  const rawError = describeError(error);
  error.message = message;
  report(error, { ...extras, rawError }, [message, error.code ?? 'unknown']);
  throw error;
}
