/*
 * Adds a writer to the user's `blocked` set or takes one out, turning the number in the request
 * into the display id that reviews are matched by.
 */
import { displayIdOf } from '../catalogue/comments.ts';
import type { Call } from '../exchange.ts';
import type { Routes } from '../routes.ts';
import { failure, success } from './envelope.ts';

function setBlocked({ account, reader, body }: Call, isBlocked: boolean) {
  if (!account) return failure(401, '로그인이 필요합니다.');
  // A `null` body or a missing writer becomes `NaN` here instead of throwing.
  const idx = Number((body as { writer?: unknown } | null)?.writer);
  const writer = displayIdOf(idx);
  // Users can't block themselves.
  if (!writer || idx === account.idx) return failure(400, '차단할 수 없는 사용자입니다.');
  reader.blocked[isBlocked ? 'add' : 'delete'](writer);
  return success(null);
}

/** Blocking a writer hides the writer's comments, replies and reviews. */
export const blockRoutes: Routes = {
  'POST /v2/users/screen-writer': call => setBlocked(call, true),
  'POST /v2/users/unscreen-writer': call => setBlocked(call, false),
};
