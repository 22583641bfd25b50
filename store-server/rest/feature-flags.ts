/*
 * Answers which settings the app should use, from a fixed table, for a list of keys or for a
 * single one.
 */
import type { Routes } from '../routes.ts';
import { failure, success } from './envelope.ts';

const FLAGS: Record<string, boolean | string> = {
  'app-auto-charge-enabled': true,
  'app-search-typing-page': 'B',
  'app-generate-invite-url-type': 'af',
  'app-contents-home-preview': 'A',
};

export const flagRoutes: Routes = {
  'POST /v2/feature-flag': ({ body }) => {
    const { keys } = (body ?? {}) as { keys?: unknown };
    if (!Array.isArray(keys)) return failure(400, 'keys가 필요합니다.');
    // Unknown keys are left out of the answer without an error. `Object.hasOwn` also keeps out
    // inherited names such as `toString`, which `in` would accept.
    return success(keys.filter(key => Object.hasOwn(FLAGS, key)).map(key => ({ flagKey: key, flagValue: FLAGS[key] })));
  },
  'GET /v2/feature-flag/:key': ({ params }) =>
    Object.hasOwn(FLAGS, params.key!) ? success({ flagKey: params.key, flagValue: FLAGS[params.key!] }) : failure(404, '없는 설정입니다.'),
};
