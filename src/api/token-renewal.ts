import { type AxiosError, AxiosHeaders, type AxiosRequestConfig, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { VADOZIZEZ_SERVER_API_URL } from '#/addresses/base-urls';
import { getFullUrl } from '#/api/http-reports';
import { StatusCode } from '#/api/status-code';
import { Logger, LogLevel } from '#/base/Logger';
import { AccountBridge } from '#/bridges/AccountBridge';
import { ScreenBridge } from '#/bridges/ScreenBridge';

type Replay = (config: AxiosRequestConfig) => Promise<AxiosResponse>;

/** A request that knows its user, since it must not be repeated for another user. */
type Sent<Config> = Config & { isSameUser?: () => boolean };

const RETRY_COUNT = 'retryCount';

export const markUser = (config: InternalAxiosRequestConfig): Sent<InternalAxiosRequestConfig> => ({
  ...config,
  isSameUser: AccountBridge.followUser(),
});

/** The token renewal in progress, shared by all clients. Requests refused meanwhile wait for it, in their order. */
let renewal: Promise<void> | undefined;

async function renewToken(): Promise<void> {
  try {
    await AccountBridge.refreshAccessToken();
  } finally {
    renewal = undefined;
  }
}

function getRetryCount({ headers }: Pick<AxiosRequestConfig, 'headers'>): number {
  if (!headers) throw new Error('headers가 존재하지 않습니다.');
  const value: unknown = AxiosHeaders.from(headers as AxiosHeaders).get(RETRY_COUNT) ?? 0;
  if (typeof value !== 'string' && typeof value !== 'number') {
    throw new Error('retryCount는 string | number 타입을 가져야 합니다.');
  }
  const count = Number.parseInt(String(value), 10);
  if (Number.isNaN(count)) throw new Error('retryCount가 NaN입니다.');
  return count;
}

/** Marks the retry of a request, so that a second refusal is final. */
const cloneConfig = (config: InternalAxiosRequestConfig): AxiosRequestConfig => ({
  ...config,
  headers: new AxiosHeaders(config.headers).set(RETRY_COUNT, 1),
});

/** Makes the host show which environment of the store sent the response. */
function handleEnvironmentMark(response: AxiosResponse): AxiosResponse {
  if (response.headers && getFullUrl(response.config).includes(VADOZIZEZ_SERVER_API_URL)) {
    ScreenBridge.updateEnvironmentMark(response.headers['x-quvo-environment']);
  }
  return response;
}

/** `replay` repeats a request through the client that first sent it. */
export function createResponseInterceptor(replay: Replay) {
  async function onRejected(error: AxiosError): Promise<AxiosResponse> {
    const { config, response } = error;
    if (!config || response?.status !== StatusCode.UNAUTHORIZED || getRetryCount(config) !== 0) throw error;
    const { isSameUser = () => true } = config as Sent<typeof config>;
    if (!isSameUser()) throw error;
    await (renewal ??= renewToken());
    if (!isSameUser()) throw error;
    try {
      // With 'await' the log below also covers a failed answer.
      return await replay(cloneConfig(config));
    } catch (detail) {
      Logger.api({ detail, logLevel: LogLevel.error, message: 'Retry error' });
      throw detail;
    }
  }
  return { onFulfilled: handleEnvironmentMark, onRejected };
}
