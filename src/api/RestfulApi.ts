import { AxiosError, type AxiosRequestConfig, type AxiosResponse } from 'axios';
import { Api, INCOMPLETE } from '#/api/Api';
import { addHttpBreadcrumb, getFullUrl } from '#/api/http-reports';
import type { Reader } from '#/api/readers';
import { defaultValidation, type Validation } from '#/api/response-validation';
import { camelize, decamelize } from '#/base/key-case';

interface RestfulOptions<Result> {
  /** A path below the client's base URL, or a whole address given by the server. */
  url?: string;
  /** The query of get and delete, the body of post and put. */
  params?: object;
  config?: AxiosRequestConfig;
  /** Whether the keys of `params` are sent unchanged, not in snake case. */
  useCamelize?: boolean;
  validation?: Validation;
  read?: Reader<Result | null>;
}

/** REST client. Calls return the response with camel-case keys, or null if it is empty or a failure that `validation` accepts. */
export class RestfulApi extends Api {
  get = <Result = unknown>(options: RestfulOptions<Result>) => this.send<Result>('get', 'params', options);
  post = <Result = unknown>(options: RestfulOptions<Result>) => this.send<Result>('post', 'data', options);
  put = <Result = unknown>(options: RestfulOptions<Result>) => this.send<Result>('put', 'data', options);
  delete = <Result = unknown>(options: RestfulOptions<Result>) => this.send<Result>('delete', 'params', options);

  private async send<Result>(
    method: string,
    place: 'params' | 'data',
    { url = '', params, config, useCamelize, validation, read }: RestfulOptions<Result>,
  ): Promise<Result | null> {
    const converted = useCamelize ? params : decamelize(params, { recursive: true });
    try {
      const response = await this.request.request({ method, url, [place]: converted, ...config });
      return RestfulApi.handleResponse(response, validation, read);
    } catch (error) {
      Api.handleError(error, validation);
      return null;
    }
  }

  static handleResponse<Result>(
    response: AxiosResponse,
    validation: Validation = defaultValidation,
    read: Reader<Result | null> = value => value as Result,
  ): Result | null {
    addHttpBreadcrumb(response);
    validation(response.status, response);
    const { config, data, request } = response;
    if (data === undefined || data === null || data === '') return null;
    const result = read(getFullUrl(config).includes('camel_case=true') ? data : camelize(data, { recursive: true }));
    if (result === undefined) throw new AxiosError('The requested data is missing', INCOMPLETE, config, request, response);
    return result;
  }
}
