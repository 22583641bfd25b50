import { NavigationContainer, NavigationRouteContext } from '@react-navigation/native';
import { createRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { cdp, page, userEvent } from 'vitest/browser';
import type { CommentItem } from '#/api/comment-records';
import { queryClient } from '#/store/query-client';
import { initialAccountState } from '#/store/slices';
import { ModalType } from '#/ui/dialog/contents';
import { ModalController } from '#/ui/dialog/ModalController';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { PRESS_THROTTLE_MS, Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { ToastController } from '#/ui/toast/ToastController';
import { host } from '#host/host';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { hideKeyboard } from '#host/toolkit/keyboard';
import { followSentText } from '../state/refused-texts';
import { CommentInput, type CommentInputHandle } from './CommentInput';

const COMMENT: CommentItem = {
  commentId: 7,
  bookId: '20010002',
  userIdx: 1,
  content: '잘 봤어요',
  likeCount: 0,
  replyCount: 0,
  created: '2026-12-20T09:00:00+09:00',
};
const REVISION = { method: 'PUT', path: '/serial-comment/20010002/comments/7' };

let userIdx = 0;

/** The input keeps texts for each user, so each test, and each retry, has a user of its own. */
function signInAnother() {
  userIdx += 1;
  const user = { idx: userIdx, id: `reader${userIdx}` };
  host.emit('RNAccountManager', 'accountChanged', { user, isUserChanged: true });
  queryClient.setQueryData(['Account'], { ...initialAccountState, user });
}

beforeEach(async () => {
  signInAnother();
  await host.store.clearRequests();
  return () => host.store.reset();
});

function show({ isReplyInput = false, visit = 'first', myComment = undefined as CommentItem | undefined } = {}) {
  const input = createRef<CommentInputHandle>();
  const onSubmit = vi.fn();
  function Screen() {
    const [editComment, setEditComment] = useState<CommentItem>();
    return (
      <>
        <Pressable pressEventThrottle={0} onPress={() => setEditComment(COMMENT)}>
          <ThemedText themeColor={VizeDezoz.fillPrimary}>고치기</ThemedText>
        </Pressable>
        <CommentInput
          ref={input}
          editComment={editComment}
          initEditComment={() => setEditComment(undefined)}
          isReplyInput={isReplyInput}
          myComment={myComment}
          onSubmit={onSubmit}
        />
        <ModalController />
        <ToastController />
      </>
    );
  }
  const route = { key: visit, name: 'CommentReplies' };
  const draw = (hasFailed: boolean) =>
    render(
      <NavigationContainer>
        <NavigationRouteContext value={route}>{hasFailed ? null : <Screen />}</NavigationRouteContext>
      </NavigationContainer>,
    );
  draw(false);
  return { draw, input, onSubmit };
}

const field = page.getByRole('textbox');
const text = () => (field.element() as HTMLTextAreaElement).value;
const press = (name: string) => userEvent.click(page.getByRole('button', { name, exact: true }));

async function revise() {
  await press('고치기');
  await expect.poll(() => document.activeElement).toBe(field.element());
}

/** Starts another revision and returns its initial text. */
async function reopen() {
  (field.element() as HTMLElement).blur();
  await revise();
  return text();
}

test('input beyond the length limit is refused whole, even within a Korean syllable', async () => {
  show();
  await userEvent.click(field);
  const type = (method: 'insertText' | 'imeSetComposition', letters: string) =>
    cdp().send(`Input.${method}`, { text: letters, selectionStart: letters.length, selectionEnd: letters.length });
  const full = '가'.repeat(999);
  await type('insertText', full);
  for (const syllable of ['ㅎ', '하', '한']) await type('imeSetComposition', syllable);
  // The vowel moves the last consonant into a new syllable.
  await type('imeSetComposition', '하나');
  await expect.element(page.getByText('글자 수 초과 안내')).toBeVisible();
  expect(text()).toBe(`${full}한`);
  await press('확인');
  await expect.poll(() => document.activeElement).toBe(field.element());
  await userEvent.keyboard('{Backspace}');
  for (const syllable of ['ㄱ', '그', '글']) await type('imeSetComposition', syllable);
  await type('insertText', '글');
  expect(text()).toBe(`${full}글`);
});

test('a revision survives the dialogs of the input, and is restored if it was refused, but not if it was left', async () => {
  await host.store.answer(REVISION, { status: 204 });
  await host.store.answer(REVISION, { status: 500, times: 1 });
  show();
  await revise();
  await expect.poll(text).toBe('잘 봤어요');
  await userEvent.keyboard('?');
  (field.element() as HTMLElement).blur();
  await expect.element(page.getByRole('button', { name: '등록' })).toBeVisible();
  await revise();
  await expect.poll(text).toBe('잘 봤어요');
  await userEvent.keyboard('!');
  await userEvent.click(page.getByRole('checkbox', { name: '스포일러 포함' }));
  await press('유의사항');
  await press('확인');
  await expect.poll(() => document.activeElement).toBe(field.element());
  await press('수정');
  await expect.element(page.getByRole('button', { name: '등록' })).toBeVisible();
  await expect
    .poll(async () => (await host.store.requests()).find(({ method }) => method === 'PUT')?.body)
    .toMatchObject({
      content: '잘 봤어요!',
      is_spoiler: true,
    });
  await revise();
  await expect.poll(text).toBe('잘 봤어요!');
  await expect.element(page.getByRole('checkbox', { checked: true })).toBeVisible();
  await pause(PRESS_THROTTLE_MS);
  await press('수정');
  await expect.poll(async () => (await host.store.requests()).filter(({ method }) => method === 'PUT')).toHaveLength(2);
  // The stand-in logs a request before the app has the response.
  await expect.poll(reopen).toBe('잘 봤어요');
});

test('a revision opens the keyboard, and ends when the back key hides it, but not when a dialog or another app does', async () => {
  show({ myComment: COMMENT });
  const isWriting = () => page.getByRole('button', { name: '수정' }).query() !== null;
  await revise();
  expect(Keyboard.isVisible()).toBe(true);
  await userEvent.keyboard('?');
  ModalHandler.showModal(ModalType.ServiceError);
  await expect.element(page.getByRole('dialog')).toBeVisible();
  expect(Keyboard.isVisible()).toBe(false);
  await press('확인');
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  await userEvent.click(field);
  expect(Keyboard.isVisible()).toBe(true);
  host.background();
  expect(Keyboard.isVisible()).toBe(false);
  host.foreground();
  await userEvent.click(field);
  await userEvent.keyboard('!');
  expect(text()).toBe('잘 봤어요?!');
  // A keyboard for the voice replaces the first one, which is hidden for a moment.
  host.back();
  (field.element() as HTMLElement).click();
  await pause(700);
  expect(isWriting()).toBe(true);
  host.back();
  await expect.poll(isWriting).toBe(false);
  expect(document.activeElement).not.toBe(field.element());
});

test('a draft reply survives a revision and an error page, and only the sent text is cleared', async () => {
  const { draw, input, onSubmit } = show({ isReplyInput: true });
  await userEvent.click(field);
  await userEvent.keyboard(' 저도요 ');
  expect(page.getByText('스포일러 포함').query()).toBeNull();
  await revise();
  await expect.poll(text).toBe('잘 봤어요');
  await expect.element(page.getByText('스포일러 포함')).toBeVisible();
  (field.element() as HTMLElement).blur();
  await expect.poll(text).toBe(' 저도요 ');
  draw(true);
  draw(false);
  await press('등록');
  await userEvent.click(field);
  await userEvent.keyboard('더');
  await pause(PRESS_THROTTLE_MS);
  await press('등록');
  expect(onSubmit.mock.calls).toEqual([
    [' 저도요 ', false],
    [' 저도요 더', false],
  ]);
  input.current?.onSubmitSuccess(' 저도요 ');
  await userEvent.click(field);
  await userEvent.keyboard('!');
  expect(text()).toBe(' 저도요 더!');
  input.current?.onSubmitSuccess(' 저도요 더!');
  await expect.poll(text).toBe('');
});

test('a refused reply returns once the field is empty, and keeps its changes until it is cleared', async () => {
  const { input } = show({ isReplyInput: true });
  await userEvent.click(field);
  await userEvent.keyboard('둘');
  followSentText({}, '하나')();
  await press('등록');
  expect(text()).toBe('둘');
  input.current?.onSubmitSuccess('둘');
  await expect.poll(text).toBe('하나');
  await userEvent.click(field);
  await userEvent.keyboard('!');
  show({ isReplyInput: true, visit: 'second' });
  await expect.poll(text).toBe('하나!');
  await userEvent.clear(field);
  await userEvent.keyboard('셋');
  show({ isReplyInput: true, visit: 'third' });
  await expect.poll(text).toBe('');
});

test("the text starts at the page's margin", () => {
  show();
  const { paddingLeft, paddingRight } = getComputedStyle(field.element());
  expect([paddingLeft, paddingRight]).toEqual(['0px', '0px']);
});

test('a text of blank space alone is not sent', async () => {
  const { onSubmit } = show();
  await userEvent.click(field);
  await userEvent.keyboard(' {Enter} ');
  await press('등록');
  await expect.element(page.getByText('내용을 입력해 주세요.')).toBeVisible();
  expect(onSubmit).not.toHaveBeenCalled();
  expect(document.activeElement).not.toBe(field.element());
});

test('a refused revision is restored, even if an earlier one was accepted meanwhile', async () => {
  await host.store.answer(REVISION, { status: 500 });
  const takeFirst = await host.store.hold(REVISION, { status: 204, times: 1 });
  show();
  for (const letter of ['1', '2']) {
    await revise();
    await userEvent.keyboard(letter);
    await pause(PRESS_THROTTLE_MS);
    await press('수정');
    await expect.element(page.getByRole('button', { name: '등록' })).toBeVisible();
  }
  await expect.poll(host.store.held).toBe(1);
  await takeFirst();
  await expect.element(page.getByText('일시적인 오류가 발생했습니다.')).toBeVisible();
  await revise();
  await expect.poll(text).toBe('잘 봤어요12');
});

test('a refused revision is kept until its writer clears it, and hidden from other users', async () => {
  await host.store.answer(REVISION, { status: 500 });
  show();
  const refuse = async () => {
    await userEvent.keyboard('!');
    await pause(PRESS_THROTTLE_MS);
    await press('수정');
    await expect.element(page.getByText('일시적인 오류가 발생했습니다.')).toBeVisible();
    expect(await reopen()).toBe('잘 봤어요!');
  };
  await reopen();
  await refuse();
  await userEvent.keyboard('?');
  expect(await reopen()).toBe('잘 봤어요!');
  await userEvent.clear(field);
  expect(await reopen()).toBe('잘 봤어요');
  await refuse();
  signInAnother();
  await expect.element(page.getByRole('button', { name: '등록' })).toBeVisible();
  expect(text()).toBe('');
  expect(await reopen()).toBe('잘 봤어요');
});

test.each([
  ['left the field', () => (field.element() as HTMLElement).blur()],
  ['hidden the keyboard with the back key', hideKeyboard],
])('a revision that begins right after the user has %s goes on', async (_, hide) => {
  show({ isReplyInput: true });
  await userEvent.click(field);
  await expect.poll(Keyboard.isVisible).toBe(true);
  hide();
  // A phone's next keyboard takes a while to open.
  const isVisible = vi.spyOn(Keyboard, 'isVisible').mockReturnValue(false);
  const opened = vi.fn();
  const subscription = Keyboard.addListener('keyboardDidShow', opened);
  await revise();
  await expect.poll(() => opened).toHaveBeenCalled();
  subscription.remove();
  await pause(800);
  isVisible.mockRestore();
  await expect.element(page.getByRole('button', { name: '수정', exact: true })).toBeVisible();
  expect(document.activeElement).toBe(field.element());
});
