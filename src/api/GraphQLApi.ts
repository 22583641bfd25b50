/*
 * Sends GraphQL documents as POST requests to one server and turns each answer into typed data or
 * a rejected promise. `fetcher` only keeps its arguments; the request starts when the function it
 * returns is called, and all those calls share the one `api` client. `post` looks at GraphQL
 * errors before it reads the data, so partial data that comes with errors is discarded.
 */
import axios, { AxiosError } from 'axios';
import { QUVO_GRAPHQL_SERVER_API_URL } from '#/addresses/base-urls';
import { Api } from '#/api/Api';
import { addHttpBreadcrumb, report, reportAndThrow } from '#/api/http-reports';
import type { Reader } from '#/api/readers';
import { Logger } from '#/base/Logger';

interface GraphQLError {
  message: string;
  extensions?: { code?: string };
}

interface Answer<Data> {
  data: Data;
  errors?: GraphQLError[];
}

const REQUEST_ERROR = '[GraphQL Request Error]';

/** Returns an operation's name with its keyword, such as "query Me". */
function parseQueryName(document: string): string {
  // An underscore or digit ends the name, so "query Me2" gives "query Me". A document without a
  // keyword, such as "{ me }", falls back to its first 30 characters.
  const name = /(?:query|mutation) [A-Za-z]*/.exec(document)?.[0];
  return (
    name ??
    document
      .slice(0, 30)
      .replace(/[\r\n]/g, '')
      .trim()
  );
}

class GraphQLApi extends Api {
  async post<Data>(document: string, variables?: object, read: Reader<Data> = value => value as Data): Promise<Data> {
    try {
      const response = await this.request.post<Partial<Answer<Data>> | ''>('', { query: document, variables });
      const { data, errors } = response.data || {};
      if (errors) {
        GraphQLApi.logErrors(errors);
        report(errors, { query: document, rawError: errors, variables }, [`${REQUEST_ERROR} ${parseQueryName(document)}`]);
        throw new Error(REQUEST_ERROR);
      }
      // Only undefined counts as missing, so with the default reader a null `data` is returned as
      // a result.
      const result = read(data);
      if (result === undefined) {
        throw new AxiosError('The requested data is missing', AxiosError.ERR_BAD_RESPONSE, response.config, response.request, response);
      }
      addHttpBreadcrumb(response);
      return result;
    } catch (error) {
      // The error thrown for GraphQL errors isn't an axios error, so it leaves here, already
      // reported. Missing data has the code ERR_BAD_RESPONSE and goes on to `reportAndThrow`.
      if (!axios.isAxiosError(error) || error.code === AxiosError.ERR_NETWORK) {
        Api.handleError(error, null);
        throw error;
      }
      reportAndThrow(error, `[GraphQL] ${parseQueryName(document)}`, { query: document, variables });
    }
  }

  static logErrors(errors: readonly GraphQLError[]): void {
    const lines = errors.map(({ extensions, message }) => ` ${extensions?.code ?? 'UNKNOWN'}: ${message}\n`);
    Logger.error('[GraphQL Error] ', `\n${lines.join('')}`);
  }
}

const api = new GraphQLApi(QUVO_GRAPHQL_SERVER_API_URL, { 'Content-Type': 'application/json' });

export const fetcher =
  <Data>(document: string, variables?: object, read?: Reader<Data>) =>
  (): Promise<Data> =>
    api.post<Data>(document, variables, read);
