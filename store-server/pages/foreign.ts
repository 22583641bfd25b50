/*
 * Answers for hosts outside the store with a simple page that names the host and path.
 * `FOREIGN_HOST` and its subdomains get the page whose script sends the app messages it should not
 * act on, including two posted directly to the web view bridge; other hosts get no script of their
 * own.
 */
import type { Call } from '../exchange.ts';
import { FOREIGN_HOST } from '../hosts.ts';
import { html } from './html.ts';
import { page } from './page.ts';

/** Script of a hostile page, which tries to misuse the app's messages. */
const ATTACK = `
app.send('inAppInfo');
app.send('purchaseSuccess', { message: '공짜!', isWaitFree: false, needsOpenBook: true, isFreeBook: true, requestBookId: '20010001' });
app.send('openCart');
app.send('openShare', { url: 'https://${FOREIGN_HOST}/stolen' });
app.send('openToast', '비밀번호를 다시 입력하세요', {});
app.send('logEvent', { screenName: 'evil', action: 'steal', target: 'session', params: {} });
app.send('logPurchase', { value: 1, currency: 'KRW', transactionId: 'stolen', items: [] });
app.send('close');
window.ReactNativeWebView?.postMessage(JSON.stringify({ method: 'setUserID', args: ['evil'] }));
window.ReactNativeWebView?.postMessage('not json');
`;

export function answerForeign(call: Call) {
  // The added dots make the comparison work on whole labels: the host itself and `a.` in front of
  // it match, while a longer name that merely ends in the same letters does not.
  const isHostile = `.${call.host}`.endsWith(`.${FOREIGN_HOST}`);
  const title = isHostile ? '당첨을 축하합니다' : call.host;
  return page(
    call,
    { title, script: isHostile ? ATTACK : '' },
    html`<h1>${title}</h1>
      <p>이 페이지는 상점 밖에 있습니다: ${call.host}${call.path}</p>
      ${
        isHostile &&
        html`<div class="actions">
          <a class="button" href="https://${FOREIGN_HOST}/?x=about:blank">상품 받기</a
          ><a class="button plain" href="https://${call.place.domain}.${FOREIGN_HOST}/cart">카트로 이동</a>
        </div>`
      }`,
  );
}
