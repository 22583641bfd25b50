/*
 * Lets readers see and change what they are notified about, through two separate sets of routes.
 * Marketing consents are three booleans in `reader.agreement`, sent together and answered in the
 * shared envelope. Opt-outs are ids in `reader.optOuts`, changed one at a time and answered with
 * plain bodies.
 */
import type { Call } from '../exchange.ts';
import { type MarketingAgreement, NOTIFICATION_KINDS, setOptedOut } from '../readers/notification-choices.ts';
import type { Routes } from '../routes.ts';
import { failure, success } from './envelope.ts';
import { signedIn } from './signed-in.ts';

const needsLogin = () => failure(401, '로그인이 필요합니다.');

/**
 * The `satisfies` clause makes a misspelt or removed field of the agreement a type error.
 */
const CONSENTS = ['isAppPushEnabled', 'isNightAppPushEnabled', 'isEmailEnabled'] as const satisfies (keyof MarketingAgreement)[];

/** Routes on the store server. */
export const agreementRoutes: Routes = {
  'GET /v1/user-marketing-agreement': ({ account, reader }) => (account ? success(reader.agreement) : needsLogin()),
  'POST /v1/user-marketing-agreement': ({ account, body, reader }) => {
    if (!account) return needsLogin();
    const sent = (body ?? {}) as Partial<MarketingAgreement>;
    // Checks all three values before the first one is stored, so a refused request changes
    // nothing. Other fields in the body are ignored.
    if (CONSENTS.some(name => typeof sent[name] !== 'boolean')) return failure(400, '잘못된 요청입니다.');
    for (const name of CONSENTS) reader.agreement[name] = sent[name]!;
    return success(null);
  },
};

/**
 * POST and DELETE share this handler and differ in the flag alone. A missing `type_id` reaches
 * `setOptedOut` as NaN.
 */
const setOptOut = (isOptedOut: boolean) =>
  signedIn(({ query, reader }: Call) =>
    setOptedOut(reader, Number(query.type_id), isOptedOut) ? { status: 204 } : { status: 400, body: { message: '없는 알림입니다.' } },
  );

/** Routes on the store's web site. */
export const optOutRoutes: Routes = {
  'GET /api/notification-optout': signedIn(({ reader }) => ({
    body: NOTIFICATION_KINDS.map(({ id, name, parentId }) => ({
      id,
      name,
      is_section: parentId === null,
      parent_id: parentId,
      is_enabled: reader.optOuts.has(id),
    })),
  })),
  'POST /api/notification-optout': setOptOut(true),
  'DELETE /api/notification-optout': setOptOut(false),
};
