import { expect, type Page, type Route, test } from '@playwright/test';
import { answerPhone, back, bookPage, expectHeld, holdStore, openApp, openBook, openLink, pressAgain, waitInVain } from './phone';

const SERIAL = '20010001';
const EPISODE = '20010005';

/** The topmost screen's text field. Screens below stay rendered. */
const field = (page: Page) => page.getByRole('textbox').last();
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
const press = (page: Page, name: string) => button(page, name).click();
const comment = (page: Page, text: string) => page.getByTestId('comment').filter({ hasText: text }).last();
const pressAt = (page: Page, text: string, name: string) => comment(page, text).getByRole('button', { name, exact: true }).click();

async function openReplies(page: Page, name: RegExp) {
  await page.getByRole('button', { name }).first().click();
  await expect(page.getByTestId('reply').first()).toBeVisible();
}

/** `text` defaults to what is already in the text field. */
async function sendReply(page: Page, text?: string) {
  if (text) await field(page).fill(text);
  await pressAgain(button(page, '등록'));
  await expect(page.getByText('답글을 등록하시겠습니까?')).toBeVisible();
  await press(page, '등록');
}

test('a user writes, revises and deletes a comment, and another user replies and blocks its writer', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openLink(page, `quvo://SerialEpisodeComments/${EPISODE}`);
  await field(page).fill('등대 불빛이 이렇게 슬플 줄이야');
  await press(page, '등록');
  await pressAt(page, '등대 불빛이', '수정');
  await expect(field(page)).toHaveValue('등대 불빛이 이렇게 슬플 줄이야');
  await field(page).fill('<b>등대</b> 불빛이 따뜻했어요');
  await pressAgain(button(page, '수정'));
  await expect(comment(page, '<b>등대</b> 불빛이 따뜻했어요')).toBeVisible();

  await page.evaluate(() => window.host.user('newcomer'));
  await pressAt(page, '따뜻했어요', '답글 0');
  await sendReply(page, '저도 그 장면이 좋았어요');
  await expect(page.getByText('답글이 등록되었습니다.')).toBeVisible();
  // Until the text field is empty, the text stands there too.
  await expect(field(page)).toHaveValue('');
  await expect(page.getByText('저도 그 장면이 좋았어요')).toBeVisible();
  await pressAt(page, '따뜻했어요', '차단');
  await expect(page.getByText('bookmark_ham님을 차단하시겠습니까?')).toBeVisible();
  await press(page, '차단');
  await expect(page.getByText('차단한 사용자의 댓글입니다.').last()).toBeVisible();

  await back(page);
  await back(page);
  await page.evaluate(() => window.host.user('reader'));
  await openLink(page, `quvo://SerialEpisodeComments/${EPISODE}`);
  await expect(comment(page, '따뜻했어요').getByRole('button', { name: '답글 1' })).toBeVisible();
  await pressAt(page, '따뜻했어요', '삭제');
  await press(page, '삭제');
  await expect(page.getByText('댓글이 삭제되었습니다.')).toBeVisible();
  await expect(comment(page, '따뜻했어요')).toHaveCount(0);
  await expect(page.getByRole('button', { name: '등록', exact: true })).toBeVisible();
});

test('a new reply below many others scrolls into view, and stays there until the user scrolls away', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openLink(page, `quvo://SerialBookComments/${SERIAL}`);
  await openReplies(page, /^답글 [2-9]\d$/);
  await sendReply(page, '여기까지 다 읽었어요');
  const reply = page.getByText('여기까지 다 읽었어요');
  await expect(reply).toBeInViewport();

  // A slow phone renders the last rows late, so the list may still grow.
  const grow = () =>
    page
      .getByTestId('reply')
      .nth(-2)
      .evaluate(row => (row.style.minHeight = `${row.clientHeight + 1000}px`));
  await waitInVain(page);
  await grow();
  await waitInVain(page);
  await expect(reply).toBeInViewport();

  // The list stays in place for a user who has scrolled away.
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, -400);
  await expect(reply).not.toBeInViewport();
  await waitInVain(page);
  await grow();
  await waitInVain(page);
  await expect(reply).not.toBeInViewport();
});

test('the next page of replies is added below a new reply, which stays in view', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openLink(page, `quvo://SerialBookComments/${SERIAL}`);
  // In the second round, the next page of replies also holds the reply from the first round.
  for (const text of ['첫 번째로 쓴 답글', '두 번째로 쓴 답글']) {
    await openReplies(page, /^답글 [5-9]\d$/);
    await sendReply(page, text);
    const last = page.getByTestId('reply').last();
    await expect(page.getByText(text)).toBeInViewport();
    await expect(last).not.toContainText(text);
    await waitInVain(page);
    await expect(page.getByText(text)).toBeInViewport();
    await expect(last).not.toBeInViewport();
    await back(page);
    await expect(page.getByTestId('reply')).toHaveCount(0);
  }
});

test("deleting a comment lowers the count on the book's page, and a link to that comment opens the others", async ({ page }) => {
  await openBook(page, SERIAL, { user: 'newcomer' });
  const count = bookPage(page).getByRole('button', { name: /^댓글 [\d,]+$/ });
  const before = Number((await count.textContent())!.replace(/\D/g, ''));
  await openLink(page, `quvo://SerialEpisodeComments/${EPISODE}`);
  await field(page).fill('여기서 울었다');
  await press(page, '등록');
  await pressAt(page, '여기서 울었다', '답글 0');
  const asked = () =>
    page.evaluate(async () =>
      (await window.host.store.requests())
        .map(({ path }) => /(\d+)\/comments\/(\d+)\/replies$/.exec(path))
        .find(Boolean)
        ?.slice(1),
    );
  await expect.poll(asked).toBeDefined();
  const link = `quvo://CommentReplies/${(await asked())!.join('/')}`;
  await back(page);
  await back(page);
  await expect(count).toHaveText(`댓글 ${before + 1}`);

  await openLink(page, `quvo://SerialEpisodeComments/${EPISODE}`);
  await pressAt(page, '여기서 울었다', '삭제');
  await press(page, '삭제');
  await expect(comment(page, '여기서 울었다')).toHaveCount(0);
  await back(page);
  await expect(count).toHaveText(`댓글 ${before}`);

  await openLink(page, link);
  await expect(page.getByText('댓글이 삭제되었습니다.')).toBeVisible();
  await expect(page.getByTestId('comment').last()).toBeVisible();
  await back(page);
  await expect(page.getByTestId('comment')).toHaveCount(0);
});

test('comments that are slowly revised, answered or deleted are up to date in lists opened in the meantime', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  const openComments = () => openLink(page, `quvo://SerialEpisodeComments/${EPISODE}`);
  const count = page.getByText('댓글', { exact: true }).last().locator('xpath=following-sibling::*');
  const comeBack = async () => {
    await back(page);
    await expect(page.getByTestId('comment')).toHaveCount(0);
    await openComments();
    await expect(comment(page, 'fern1***')).toBeVisible();
  };
  await openComments();
  await field(page).fill('첫 글');
  await press(page, '등록');
  await expect(comment(page, '첫 글')).toBeVisible();

  const sendRevision = await holdStore(page, { method: 'PUT', service: 'reading' });
  await pressAt(page, '첫 글', '수정');
  await field(page).fill('고친 글');
  await pressAgain(button(page, '수정'));
  await comeBack();
  await expect(comment(page, '고친 글')).toBeVisible();
  await sendRevision();

  const sendReply = await holdStore(page, { method: 'POST', service: 'reading' });
  await pressAt(page, '고친 글', '답글 0');
  await field(page).fill('느린 답글');
  await press(page, '등록');
  await press(page, '등록');
  await back(page);
  await pressAt(page, '고친 글', '답글 0');
  await expect(page.getByTestId('comment').last()).toContainText('고친 글');
  await sendReply();
  await expect(page.getByText('답글이 등록되었습니다.')).toBeVisible();
  await expect(page.getByTestId('reply').filter({ hasText: '느린 답글' })).toHaveCount(1);
  await back(page);
  await expect(comment(page, '고친 글').getByRole('button', { name: '답글 1' })).toBeVisible();

  const sendDeletion = await holdStore(page, { method: 'DELETE', service: 'reading' });
  await pressAt(page, '고친 글', '삭제');
  await press(page, '삭제');
  await comeBack();
  await expect(comment(page, '고친 글')).toHaveCount(0);
  await sendDeletion();
  await expect(page.getByText('댓글이 삭제되었습니다.')).toBeVisible();
  await expect(comment(page, '고친 글')).toHaveCount(0);
  await expect(count).toHaveText('1');
  await expect(page.getByRole('button', { name: '등록', exact: true })).toBeVisible();
});

test('a second reply is sent while the first is on its way', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openLink(page, `quvo://SerialBookComments/${SERIAL}`);
  await openReplies(page, /^답글 [1-9]$/);
  const answer = await holdStore(page, { method: 'POST', service: 'reading' });
  const texts = ['느린 답글', '급한 답글'];
  for (const [index, text] of texts.entries()) {
    await sendReply(page, text);
    await expectHeld(page, index + 1);
  }
  await answer();
  for (const text of texts) await expect(page.getByTestId('reply').filter({ hasText: text })).toHaveCount(1);
  await expect(field(page)).toHaveValue('');
});

test('a comment or reply that fails to send after the user has left is back in the text field, for that user only', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  const openComments = () => openLink(page, `quvo://SerialEpisodeComments/${EPISODE}`);
  const leave = async () => {
    await back(page);
    await expect(field(page)).toHaveCount(0);
  };
  const refuse = () => holdStore(page, { method: 'POST', service: 'reading' }, { status: 500, times: 1 });
  const refusal = page.getByText('일시적인 오류가 발생했습니다.');

  await openComments();
  const refuseComment = await refuse();
  await field(page).fill('공들여 쓴 글');
  await press(page, '등록');
  await expectHeld(page);
  await leave();
  await refuseComment();
  await expect(refusal).toBeVisible();
  await page.evaluate(() => window.host.user('newcomer'));
  await openComments();
  await expect(button(page, '등록')).toBeVisible();
  await expect(field(page)).toHaveValue('');
  await leave();
  await page.evaluate(() => window.host.user('reader'));
  await openComments();
  await expect(field(page)).toHaveValue('공들여 쓴 글');
  await press(page, '등록');
  await expect(comment(page, '공들여 쓴 글')).toBeVisible();

  await pressAt(page, '공들여 쓴 글', '답글 0');
  const refuseReply = await refuse();
  await expect(field(page)).toHaveValue('');
  await sendReply(page, '공들여 쓴 답글');
  await expectHeld(page);
  await back(page);
  await refuseReply();
  await expect(refusal).toBeVisible();
  await pressAt(page, '공들여 쓴 글', '답글 0');
  await expect(field(page)).toHaveValue('공들여 쓴 답글');
});

/** Lets a POST request reach the store, but drops the response. */
async function loseAnswer(route: Route) {
  if (route.request().method() !== 'POST') return route.fallback();
  await route.fetch();
  await route.abort();
}

test('a reply that was saved without a response is found in the store, and not sent again', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openLink(page, `quvo://SerialBookComments/${SERIAL}`);
  await openReplies(page, /^답글 [1-9]$/);
  const written = (text: string) => page.getByTestId('reply').filter({ hasText: text });
  const replies = /\/serial-comment\/.*\/replies/;
  await page.route(replies, loseAnswer);
  await sendReply(page, '터널에서 쓴 답글');
  await expect(written('터널에서 쓴 답글')).toHaveCount(1);
  await expect(field(page)).toHaveValue('');

  // The app can't check now whether the reply has arrived.
  const stayAway = (route: Route) => (route.request().method() === 'GET' ? route.abort() : route.fallback());
  await page.route(replies, stayAway);
  await sendReply(page, '긴 터널에서 쓴 답글');
  await expect(page.getByText('일시적인 오류가 발생했습니다.')).toBeVisible();
  await expect(field(page)).toHaveValue('긴 터널에서 쓴 답글');
  await page.unrouteAll();
  await sendReply(page);
  await expect(written('긴 터널에서 쓴 답글')).toHaveCount(1);
  const sent = await page.evaluate(async () =>
    (await window.host.store.requests()).filter(({ method, path }) => method === 'POST' && path.endsWith('/replies')),
  );
  expect(sent).toHaveLength(2);
});

test('a comment that was saved without a response is shown, and a refused one stays in the text field', async ({ page }) => {
  await openApp(page, { user: 'newcomer' });
  await openLink(page, `quvo://SerialEpisodeComments/${EPISODE}`);
  await expect(comment(page, 'fern1***')).toBeVisible();
  await page.route(/\/serial-comment\//, loseAnswer);
  await field(page).fill('지하철에서 쓴 글');
  await press(page, '등록');
  await expect(comment(page, '지하철에서 쓴 글')).toBeVisible();
  await expect(page.getByRole('button', { name: '내 댓글 바로가기' })).toBeVisible();
  await expect(page.getByText('일시적인 오류가 발생했습니다.')).toHaveCount(0);
  await page.unroute(/\/serial-comment\//, loseAnswer);
  await back(page);

  // The store hides the user's comment once, as if another phone had just sent it.
  const none = { status: 404, body: { code: 'USER_COMMENT_NOT_FOUND' }, times: 1 };
  await page.evaluate(([path, none]) => window.host.store.answer({ path }, none), [`/serial-comment/${SERIAL}/my`, none] as const);
  await openLink(page, `quvo://SerialEpisodeComments/${SERIAL}`);
  await expect(comment(page, '')).toBeVisible();
  await field(page).fill('공들여 쓴 글');
  await press(page, '등록');
  await expect(page.getByText('일시적인 오류가 발생했습니다.')).toBeVisible();
  await expect(page.getByRole('button', { name: '내 댓글 바로가기' }).last()).toBeVisible();
  await expect(field(page)).toHaveValue('공들여 쓴 글');
  // Revising the existing comment keeps the draft.
  await page.getByTestId('comment').getByRole('button', { name: '수정', exact: true }).first().click();
  await expect(field(page)).not.toHaveValue('공들여 쓴 글');
  await field(page).blur();
  await expect(field(page)).toHaveValue('공들여 쓴 글');
});

test('a revision that was given up is not kept, and an open one ends when another user signs in', async ({ page }) => {
  await openApp(page, { user: 'reader' });
  const openComments = () => openLink(page, `quvo://SerialEpisodeComments/${EPISODE}`);
  const spoiler = page.getByRole('checkbox', { name: '스포일러 포함' });
  const revise = async (text: string) => {
    await pressAgain(comment(page, '처음 쓴 글').getByRole('button', { name: '수정', exact: true }));
    await expect(field(page)).toHaveValue('처음 쓴 글');
    await expect(spoiler).not.toBeChecked();
    await field(page).fill(text);
    await pressAgain(spoiler);
    await expect(spoiler).toBeChecked();
  };
  await openComments();
  await field(page).fill('처음 쓴 글');
  await press(page, '등록');
  for (const text of ['그만둔 글', '또 그만둔 글']) {
    await revise(text);
    await field(page).blur();
    await expect(button(page, '내 댓글 바로가기')).toBeVisible();
    await expect(field(page)).toHaveValue(text);
  }
  await back(page);
  await expect(page.getByTestId('comment')).toHaveCount(0);
  await openComments();
  await revise('남이 보면 안 되는 글');

  await page.evaluate(() => window.host.user('newcomer'));
  await expect(button(page, '등록')).toBeVisible();
  await expect(field(page)).toHaveValue('');
  await field(page).click();
  await expect(spoiler).not.toBeChecked();
});

test("signing in to block or report a comment opens no dialog when the comment is the user's own", async ({ page }) => {
  await openApp(page, { user: 'reader' });
  await openLink(page, `quvo://SerialEpisodeComments/${EPISODE}`);
  await field(page).fill('내가 쓴 글');
  await press(page, '등록');
  await expect(comment(page, '내가 쓴 글')).toBeVisible();
  for (const action of ['차단', '신고']) {
    await page.evaluate(() => window.host.user(null));
    await pressAt(page, '내가 쓴 글', action);
    await answerPhone(page, '로그인', /책갈피/);
    await expect(comment(page, '내가 쓴 글').getByRole('button', { name: '수정' })).toBeVisible();
    // Only one dialog can be open, so this one shows that no other is.
    await pressAt(page, '내가 쓴 글', '삭제');
    await expect(page.getByText('댓글을 삭제하시겠습니까?')).toBeVisible();
    await press(page, '취소');
  }
});
