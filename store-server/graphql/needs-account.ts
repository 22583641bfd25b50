/*
 * Throws an UNAUTHENTICATED GraphQL error without an account, so nothing after the call runs.
 */
import { GraphQLError } from 'graphql';
import type { Call } from '../exchange.ts';

export function needsAccount({ account }: Call) {
  if (!account) throw new GraphQLError('로그인이 필요합니다.', { extensions: { code: 'UNAUTHENTICATED' } });
}
