import * as Sentry from '@sentry/react-native';
import { type AxiosError, AxiosHeaders, type AxiosRequestConfig, type AxiosResponse } from 'axios';
import { ACCOUNT_API_URL } from '#/addresses/base-urls';

const SECRET_HEADER = /authorization|cookie/i;

/** The address as logs and reports name it: an address that is not relative stands alone. */
export function getFullUrl({ baseURL = '', url = '' }: AxiosRequestConfig): string {
  return url && !url.startsWith('/') ? url : baseURL + url;
}

/** What the account service is told and answers holds credentials. */
const isAccountRequest = (config: AxiosRequestConfig) =>
  config.baseURL === ACCOUNT_API_URL || getFullUrl(config).startsWith(ACCOUNT_API_URL);

/** A failure carries its request to wherever it ends: credentials must not go along. */
export function dropCredentials({ config, response }: AxiosError): void {
  for (const request of [config, response?.config]) if (request && isAccountRequest(request)) delete request.data;
}

/** What may be known of a request outside the app: no session headers, no credentials. */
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

/** Reports a failure in a scope of its own. */
export function report(error: unknown, extras: Record<string, unknown>, fingerprint: string[]): void {
  Sentry.withScope(scope => {
    scope.setExtras(extras);
    scope.setFingerprint(fingerprint);
    Sentry.captureException(error);
  });
}

/** Reports an HTTP client's error under a message that names the request, and throws it. */
export function reportAndThrow(error: AxiosError, message: string, extras: Record<string, unknown> = {}): never {
  const rawError = describeError(error);
  error.message = message;
  report(error, { ...extras, rawError }, [message, error.code ?? 'unknown']);
  throw error;
}
