/*
 * Runs `handleLinkFailure` for Naver over a table of failures, with the user who pressed still
 * signed in. Each row names the failure, the expected dialog, the expected non-fatal report and,
 * for a cancelled login, the analytics event; `undefined` means that nothing of the kind may
 * happen. Dialogs and events are caught by spies, and bridge calls are read from the fake host's
 * log.
 */
import { AxiosError, type AxiosResponse } from 'axios';
import { expect, test, vi } from 'vitest';
import { Analytics } from '#/analytics/Analytics';
import { SocialProvider } from '#/api/graphql/enums';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { host } from '#host';
import { handleLinkFailure } from './link-failure';

/**
 * The response is the fifth argument of `AxiosError`. It holds just `data` and `status`, the two
 * fields that the handler reads.
 */
const answered = (status: number, data: unknown) => new AxiosError('refused', '', undefined, {}, { data, status } as AxiosResponse);
const refusal = { error: 'ALREADY_LINKED', message: '이미 연동된 계정입니다.', title: '연동 불가' };
/**
 * The handler reports the body's `error` under the name `code`.
 */
const report = { code: refusal.error, message: refusal.message, title: refusal.title };
const refused = ['SocialAccountError', { title: refusal.title, content: refusal.message }];
const internal = ['SocialAccountInternalError'];

test.each([
  ['no error', 'oops', internal, [{ message: '알 수 없는 에러가 발생했습니다.' }, 'NAVER Unknown Error']],
  ['a login given up', new Error('cancel'), undefined, undefined, 'cancel_connect'],
  ['400', answered(400, refusal), refused, [{ ...report, statusCode: 400 }, 'NAVER Connect API Error']],
  ['403', answered(403, refusal), refused, [{ ...report, statusCode: 403 }, 'NAVER Connect API Error']],
  ['403 without a word', answered(403, '<html>'), internal, [{ statusCode: 403 }, 'NAVER Connect API Error']],
  ['401', answered(401, refusal), undefined, undefined],
  ['500', answered(500, refusal), undefined, undefined],
  ['a dropped connection', new AxiosError('Network Error'), undefined, undefined],
  ['any other error', new TypeError('no token'), internal, [{ message: 'no token', name: 'TypeError' }, 'NAVER Sync API Error']],
])('%s: shows and reports the right error after the logout at the provider', async (_, failure, dialog, nonFatal, event?: string) => {
  // The log must start empty for each row, as whole lists of calls are compared below.
  host.reset();
  // The logout may fail too.
  host.answer('RNAccountManager', 'tryPlatformLogout', () => Promise.reject(new Error('offline')));
  // `mockReset` drops the calls recorded for the previous row.
  const showModal = vi.spyOn(ModalHandler, 'showModal').mockReset();
  const logEvent = vi.spyOn(Analytics, 'logEvent').mockReset();
  await handleLinkFailure(failure, SocialProvider.Naver, 'account_settings', () => true);

  // Comparing the whole list also catches a second dialog, or one where none is due.
  expect(showModal.mock.calls).toEqual(dialog ? [dialog] : []);
  expect(logEvent.mock.calls).toEqual(event ? [['account_settings', 'select', event, { platform: 'naver' }]] : []);
  // `flatMap` filters and maps at once. It flattens one level, so each call's arguments stay
  // together as one entry.
  const calls = (method: string) => host.calls().flatMap(call => (call.method === method ? [call.args] : []));
  expect(calls('tryPlatformLogout')).toEqual([['naver']]);
  expect(calls('recordCrashlytics')).toEqual(nonFatal ? [nonFatal] : []);
});
