/*
 * Links accounts at login providers to a store account and removes those links. A token is turned
 * into an e-mail address, checked against the links of other accounts, and stored in
 * `account.socials`. Since `signedIn` copies the call but not the account in it, assigning
 * `socials` there changes the reader's account itself.
 */
import { ACCOUNTS, type Account } from '../accounts.ts';
import type { Answer, Call } from '../exchange.ts';
import type { Routes } from '../routes.ts';
import { signedIn } from './signed-in.ts';

type Social = Account['socials'][number];

const refusal = (status: 400 | 403, error: string, message: string): Answer => ({
  status,
  body: { error, title: 'SNS 연동 불가', message },
});

/**
 * Paths write the provider in lower case and links in upper case, so "naver" has to become "NAVER"
 * before the two are compared.
 */
const providerOf = ({ params }: Call) => params.provider!.toUpperCase() as Social['provider'];

/** The stand-in phone's login token is the e-mail address that was chosen at the provider. */
const emailIn = (token: unknown) => (typeof token === 'string' && token.includes('@') ? token : null);

/**
 * Prefers the links of readers present in this world, which may have changed, and uses the initial
 * ones in `ACCOUNTS` for the rest. The own account is skipped, so linking the same address again
 * isn't refused.
 */
const isLinkedElsewhere = ({ account, world }: Call, wanted: Social) =>
  ACCOUNTS.some(
    ({ name, socials }) =>
      name !== account!.name &&
      (world.readers.get(name)?.account?.socials ?? socials).some(
        ({ provider, email }) => provider === wanted.provider && email === wanted.email,
      ),
  );

const without = ({ socials }: Account, unwanted: string) => socials.filter(({ provider }) => provider !== unwanted);

export const socialRoutes: Routes = {
  'POST /api/social/naver/user-info': signedIn(({ body }) => {
    const email = emailIn((body as { refreshToken?: unknown } | null)?.refreshToken);
    // The address returned as a token is what the connect route then accepts as `auth.token`.
    return email ? { body: { token: email } } : refusal(400, 'INVALID_TOKEN', '네이버 로그인이 만료되었습니다.');
  }),
  'POST /api/social/:provider/connect': signedIn(call => {
    const provider = providerOf(call);
    const { auth } = (call.body ?? {}) as { auth?: { idToken?: unknown; token?: unknown } };
    // Naver's token comes in `token`, that of other providers in `idToken`.
    const email = emailIn(provider === 'NAVER' ? auth?.token : auth?.idToken);
    if (!email) return refusal(400, 'INVALID_TOKEN', '로그인이 만료되었습니다. 다시 시도해주세요.');
    if (isLinkedElsewhere(call, { provider, email })) return refusal(403, 'ALREADY_LINKED', '이미 다른 아이디에 연동된 계정입니다.');
    // Removing the old link first keeps one link per provider, so connecting again replaces the
    // address.
    call.account.socials = [...without(call.account, provider), { provider, email }];
    return { body: { email } };
  }),
  'POST /api/social/:provider/disconnect': signedIn(call => {
    // If the provider wasn't linked, the list stays the same and the answer is still 204.
    call.account.socials = without(call.account, providerOf(call));
    return { status: 204 };
  }),
};
