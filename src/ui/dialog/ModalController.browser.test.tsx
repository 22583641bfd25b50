import { NavigationContainer } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { Modal, Text } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Logger } from '#/base/Logger';
import { ActionSheetController } from '#/ui/action-sheet/ActionSheetController';
import { ActionSheetHandler } from '#/ui/action-sheet/ActionSheetHandler';
import { Pressable } from '#/ui/primitives/Pressable';
import { VizeDezoz } from '#/ui/theme/colours';
import { host } from '#host';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { DefaultCancelButton, ModalType } from './contents';
import { ModalController } from './ModalController';
import { ModalHandler } from './ModalHandler';
import { ModalWindow } from './ModalWindow';

const dialog = () => page.getByRole('dialog');
const button = (name: string) => page.getByRole('button', { name, exact: true });
const box = (name: string) => button(name).element().getBoundingClientRect();
const clickBackdrop = () => userEvent.click(document.body, { position: { x: 10, y: 10 }, force: true });
const press = (name: string) => (button(name).element() as HTMLElement).click();
const nextFrame = () => new Promise(requestAnimationFrame);

const warn = vi.spyOn(Logger, 'warn').mockImplementation(() => {});

beforeEach(() => {
  host.device({ os: 'android' });
  warn.mockClear();
});
afterEach(() => ModalHandler.hideModal());

test('a question has two buttons side by side, and runs the action after the dialog has closed', async () => {
  render(<ModalController />);
  const remove = vi.fn(() => ModalHandler.getType());
  ModalHandler.addActionButton(DefaultCancelButton)
    .addActionButton({ text: '삭제', textTheme: VizeDezoz.fillPrimary, onPress: remove })
    .showModal(ModalType.RemoveReply, { title: '다른 제목', content: '다른 질문' });

  await expect.element(dialog()).toHaveTextContent('답글 삭제답글을 삭제하시겠습니까?취소삭제');
  expect(box('삭제').left - box('취소').left).toBe(150);
  expect(box('취소').height).toBe(56);
  await userEvent.click(button('삭제'));
  expect(remove).toHaveReturnedWith(undefined);
  await expect.element(dialog()).not.toBeInTheDocument();
});

test('a notice without queued buttons gets a confirm button, and ignores buttons in its options', async () => {
  render(<ModalController />);
  ModalHandler.showModal(ModalType.UnknownAdultStatus, { content: '서버의 안내', actionButtons: [{ text: '몰래' }] });
  await expect.element(dialog()).toHaveTextContent('성인 인증 안내서버의 안내확인');
  await userEvent.click(button('확인'));
  await expect.element(dialog()).not.toBeInTheDocument();
});

test('three buttons are stacked', async () => {
  render(<ModalController />);
  for (const text of ['하나', '둘', '셋']) ModalHandler.addActionButton({ text });
  ModalHandler.addActionButton({ text: '숨김', isVisible: false }).showModal(ModalType.Offline);
  await expect.element(button('셋')).toBeVisible();
  expect(box('셋').bottom - box('하나').top).toBe(168);
  expect(button('숨김').elements()).toHaveLength(0);
});

test.each([
  ['the backdrop', 'onBackdrop', clickBackdrop],
  ['the back key', 'onBackKey', async () => host.back()],
  ['Escape', 'onBackKey', () => userEvent.keyboard('{Escape}')],
] as const)('%s closes the dialog unless its caller refuses', async (_, callback, act) => {
  render(<ModalController />);
  const answer = vi.fn().mockReturnValueOnce(false).mockReturnValueOnce(true);
  ModalHandler.showModal(ModalType.Offline, { [callback]: answer });
  await expect.element(dialog()).toBeVisible();
  await pause(550);
  await act();
  expect(answer).toHaveBeenCalledTimes(1);
  expect(ModalHandler.getType()).toBe(ModalType.Offline);
  await pause(550);
  await act();
  expect(ModalHandler.getType()).toBeUndefined();
  await expect.element(dialog()).not.toBeInTheDocument();
});

test('a double tap on the button that opens a dialog does not close it', async () => {
  render(
    <>
      <Pressable style={{ height: 100 }} onPress={() => ModalHandler.showModal(ModalType.Offline)} />
      <ModalController />
    </>,
  );
  // The clock stands still, so that both presses are quick even on a busy machine.
  const now = vi.spyOn(performance, 'now').mockReturnValue(performance.now());
  const place = { clientX: 10, clientY: 10 };
  const press = () =>
    document.elementFromPoint(10, 10)!.dispatchEvent(new PointerEvent('click', { ...place, bubbles: true, pointerType: 'touch' }));
  press();
  await expect.poll(() => dialog().elements()).toHaveLength(1);
  press();
  expect(ModalHandler.getType()).toBe(ModalType.Offline);
  now.mockRestore();
  await pause(550);
  press();
  expect(ModalHandler.getType()).toBeUndefined();
});

test.each([
  ['android', 'at once'],
  ['ios', 'after the first window has gone'],
] as const)('on %s a button opens the next dialog %s', async (os, moment) => {
  host.device({ os });
  render(<ModalController />);
  const next = () => ModalHandler.showModal(ModalType.ServiceError);
  ModalHandler.addActionButton({ text: '다음', onPress: next }).showModal(ModalType.Offline);
  await expect.element(dialog()).toBeVisible();
  press('다음');
  expect(ModalHandler.getType()).toBe(moment === 'at once' ? ModalType.ServiceError : undefined);
  await expect.element(dialog()).toHaveTextContent('일시적 오류 안내');
});

test('on ios a confirmed action runs once, even if another dialog opens before the window has closed', async () => {
  host.device({ os: 'ios' });
  render(<ModalController />);
  const remove = vi.fn();
  ModalHandler.addActionButton({ text: '삭제', onPress: remove }).showModal(ModalType.RemoveReply);
  await expect.element(dialog()).toBeVisible();
  press('삭제');
  ModalHandler.showModal(ModalType.ServiceError);
  await expect.poll(() => remove).toHaveBeenCalledTimes(1);
  await expect.element(dialog()).toHaveTextContent('일시적 오류 안내');
  ModalHandler.hideModal();
  await expect.element(dialog()).not.toBeInTheDocument();
  expect(remove).toHaveBeenCalledTimes(1);
});

test('on ios a dialog waits until the last one has faded out', async () => {
  host.device({ os: 'ios' });
  render(<ModalController />);
  ModalHandler.showModal(ModalType.Offline);
  await expect.element(dialog()).toHaveTextContent('네트워크 연결 안내');
  flushSync(() => press('확인'));
  const fades = document.getAnimations();
  expect(fades).not.toHaveLength(0);
  fades.forEach(fade => fade.pause());
  const reload = vi.fn();
  ModalHandler.addActionButton({ text: '새로고침', onPress: reload }).showModal(ModalType.ServiceError);
  await nextFrame();
  fades.forEach(fade => fade.finish());
  await nextFrame();
  await userEvent.click(button('새로고침'));
  await expect.poll(() => reload).toHaveBeenCalledTimes(1);
});

test('on ios a dialog and an action sheet wait until the other has gone', async () => {
  host.device({ os: 'ios' });
  render(
    <NavigationContainer>
      <ActionSheetController />
      <ModalController />
    </NavigationContainer>,
  );
  const onPressItem = vi.fn();
  const showSheet = () => ActionSheetHandler.showActionSheet({ items: ['제목순'], onPressItem, screenName: 'library' });
  showSheet();
  await expect.element(button('제목순')).toBeVisible();
  ModalHandler.showModal(ModalType.Offline);
  press('제목순');
  await expect.element(dialog()).toHaveTextContent('네트워크 연결 안내');
  expect(onPressItem).toHaveBeenCalledTimes(1);
  const onHidden = vi.fn();
  showSheet();
  ActionSheetHandler.hideActionSheet(onHidden);
  await expect.poll(() => onHidden).toHaveBeenCalledTimes(1);
  showSheet();
  await nextFrame();
  press('확인');
  await expect.element(button('제목순')).toBeVisible();
});

test('on ios a dialog closes even if it was still opening', async () => {
  host.device({ os: 'ios' });
  render(<ModalController />);
  ModalHandler.showModal(ModalType.Offline);
  await expect.element(button('확인')).toBeInTheDocument();
  ModalHandler.hideModal();
  await expect.element(button('확인')).not.toBeInTheDocument();
});

/** Renders a screen of the host over the app and the given window, which iOS ignores until that screen has gone. */
const drawBehindHost = (window: ReactNode, isThere: boolean) =>
  render(
    <>
      <Text>앱</Text>
      <Modal visible={isThere} />
      {window}
    </>,
  );

test('on ios a dialog that was requested behind a screen of the host opens once that has gone', async () => {
  host.device({ os: 'ios' });
  drawBehindHost(<ModalController />, true);
  await nextFrame();
  ModalHandler.showModal(ModalType.Offline);
  await nextFrame();
  drawBehindHost(<ModalController />, false);
  await expect.element(button('확인')).toBeVisible();
});

test('on ios a window that the system ignores leaves the app its touches', async () => {
  host.device({ os: 'ios' });
  drawBehindHost(<ModalWindow visible={false} />, true);
  await nextFrame();
  drawBehindHost(<ModalWindow visible />, true);
  await nextFrame();
  drawBehindHost(<ModalWindow visible />, false);
  await expect.poll(() => document.elementFromPoint(5, 5)?.textContent).toBe('앱');
});

test('wrong calls of ModalHandler are logged and change nothing', () => {
  ModalHandler.hideModal([ModalType.Offline]);
  expect(warn).not.toHaveBeenCalled();

  ModalHandler.showModal(ModalType.AddCart);
  expect(warn).toHaveBeenLastCalledWith('등록된 핸들러가 없습니다.');
  ModalHandler.addActionButton({ text: '늦은 단추' });
  expect(warn).toHaveBeenLastCalledWith('이미 모달이 열려있어 버튼을 추가할 수 없습니다.');
  ModalHandler.showModal(ModalType.Offline);
  expect(warn).toHaveBeenLastCalledWith('이미 모달이 열려있습니다.');
  ModalHandler.hideModal([ModalType.NeedsReverifyAdult, ModalType.NetworkError]);
  expect(warn).toHaveBeenLastCalledWith('해당 타입의 열려있는 모달이 없습니다.');
  expect(ModalHandler.getType()).toBe(ModalType.AddCart);

  ModalHandler.hideModal([ModalType.AddCart]);
  expect(ModalHandler.getType()).toBeUndefined();
});
