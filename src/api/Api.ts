import axios, { AxiosError, type AxiosInstance, type AxiosResponse } from 'axios';
import { dropCredentials, getFullUrl, reportAndThrow } from '#/api/http-reports';
import { defaultValidation, type Validation } from '#/api/response-validation';
import { createResponseInterceptor, markUser } from '#/api/token-renewal';
import { Logger, LogLevel } from '#/base/Logger';
import { NETWORK_MS } from '#/base/timing';
import { ConstantsBridge } from '#/bridges/ConstantsBridge';

type Headers = Record<string, string>;

const ownUserAgent = axios.defaults.headers.common['User-Agent'];

const DEFAULT_HEADERS: Headers = {
  Accept: 'application/json',
  'Accept-Language': 'ko-KR,ko;q=0.9,en-US;q=0.8,en;q=0.7,ja;q=0.6',
  'Content-Type': 'application/x-www-form-urlencoded',
  'User-Agent': [
    ...(ownUserAgent && typeof ownUserAgent === 'string' ? [ownUserAgent] : []),
    `Vadozizez/${ConstantsBridge.getCodeBundleId()} (${ConstantsBridge.getBuildVersion()})`,
  ].join(' '),
};

/** Unusable responses with a success status. Their data stays a text, since it can't be parsed as JSON. */
const UNREADABLE: readonly [code: string, start: RegExp, message: string][] = [
  // A proxy, a network's sign-in page or a maintenance page answers any request with "200" and its HTML.
  ['ERR_WEB_PAGE', /^\s*</, 'The response is a web page'],
  ['ERR_CUT_OFF', /^\s*[[{]/, 'The response is cut off'],
];

function refuseUnreadable(response: AxiosResponse): AxiosResponse {
  const { config, data, request } = response;
  const trouble = typeof data === 'string' && UNREADABLE.find(([, start]) => start.test(data));
  if (trouble) throw new AxiosError(trouble[2], trouble[0], config, request, response);
  return response;
}

/** Error code for a response that lacks the requested data despite its success status. */
export const INCOMPLETE = 'ERR_INCOMPLETE';

const isUnreadable = ({ code }: AxiosError) => code === INCOMPLETE || UNREADABLE.some(([own]) => own === code);

/** HTTP client for one of the store's servers. The host's network layer adds the session's cookies. */
export class Api {
  readonly request: AxiosInstance;

  constructor(baseURL: string, headers: Headers = {}) {
    this.request = axios.create({
      baseURL,
      headers: { ...DEFAULT_HEADERS, ...headers },
      responseType: 'json',
      // Android sets no limit, and a screen would join a request that never ends each time it loads again.
      timeout: NETWORK_MS,
      withCredentials: true,
    });
    this.request.interceptors.request.use(markUser);
    const { onFulfilled, onRejected } = createResponseInterceptor(config => this.request.request(config));
    this.request.interceptors.response.use(onFulfilled, onRejected);
    this.request.interceptors.response.use(refuseUnreadable);
  }

  /** Ignores a failed response that `validation` accepts. Other HTTP errors are reported and thrown. */
  static handleError(error: unknown, validation: Validation | null = defaultValidation): void {
    if (!axios.isAxiosError(error)) throw error;
    dropCredentials(error);
    const { config = {}, response } = error;
    if (response?.status && validation && !isUnreadable(error)) {
      if (validation(response.status, response)) return;
    } else if (error.request) {
      Logger.api({
        detail: getFullUrl(config),
        logLevel: LogLevel.error,
        message: error.message || 'Request Error',
      });
    } else {
      Logger.api({ detail: error.message, logLevel: LogLevel.error, message: 'Config Error' });
    }
    reportAndThrow(error, `[API] ${getFullUrl(config)}`);
  }
}
