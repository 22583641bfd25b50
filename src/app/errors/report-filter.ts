import type { ErrorEvent, Event } from '@sentry/react-native';
import axios, { type AxiosError } from 'axios';
import { describeRequest, describeResponse } from '#/api/http-reports';
import { StatusCode } from '#/api/status-code';
import { toPublicDetails } from '#/base/public-details';

/** Paths where a "400" response to a POST is expected, for a full cart or a second review. */
const REFUSING = ['/v2/cart', '/v1/reviews'];
const PROXY_FAILURE = 'upstream connect error or disconnect/reset before headers';

function isExpected({ config, response }: AxiosError): boolean {
  if (!response) return true;
  if (config?.method?.toLowerCase() === 'post' && REFUSING.includes(config.url ?? '')) {
    return response.status === StatusCode.BAD_REQUEST;
  }
  return typeof response.data === 'string' && response.data.startsWith(PROXY_FAILURE);
}

/** `sdkProcessingMetadata` isn't cleaned, since it is never sent and may contain circular references. */
export const withoutSecrets = <Report extends Event>({ sdkProcessingMetadata, ...report }: Report): Report =>
  ({ ...toPublicDetails(report), sdkProcessingMetadata }) as Report;

/** Drops expected request failures, and adds the request and the response to others. */
export function beforeSend(event: ErrorEvent, { originalException: error }: { originalException?: unknown }): ErrorEvent | null {
  if (!axios.isAxiosError(error)) return withoutSecrets(event);
  if (isExpected(error)) return null;
  return withoutSecrets({
    ...event,
    contexts: {
      ...event.contexts,
      'API Request Detail': error.config && describeRequest(error.config),
      'API Response Detail': error.response && describeResponse(error.response),
    },
  });
}
