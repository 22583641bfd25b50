import { useEffect, useRef } from 'react';
import { signInHere } from '../modules/account-manager';
import { charge } from '../modules/screen-manager';
import { coverApp } from '../toolkit/back-handler';
import { Alert } from '../toolkit/dialogs';
import { Linking } from '../toolkit/linking';
import { Page } from '../web/page';
import type { WebWindow } from './web-window';

const isWeb = (url: string) => /^https?:/.test(url);

/** Handles messages of pages that the host shows in its own window. */
async function answerPage(page: Page, close: WebWindow['close'], text: string): Promise<void> {
  const { name, args = [] } = JSON.parse(text) as { name: string; args?: unknown[] };
  if (name === 'close') close();
  else if (name === 'purchaseSuccess') close(args[0] ?? true);
  else if (name === 'purchaseFailure') {
    close();
    Alert.alert(String(args[0]));
  } else if (name === 'openLogin') {
    if (await signInHere()) page.reload();
  } else if (name === 'openCashCharge') {
    await charge();
    page.post(JSON.stringify({ args: [{ needsRefresh: true }], inApp: true, name: 'purchaseResume' }));
  }
}

export function WebWindowView({ look, title, url, close }: WebWindow) {
  const place = useRef<HTMLDivElement>(null);
  useEffect(() => coverApp(() => close()), [close]);
  useEffect(() => {
    const nothing = () => {};
    const page: Page = new Page({
      place: place.current!,
      scriptBefore: () => undefined,
      scriptAfter: () => undefined,
      mayLoad(request) {
        if (isWeb(request.url)) return true;
        void Linking.openURL(request.url);
        return false;
      },
      started: nothing,
      progressed: nothing,
      loaded: nothing,
      failed: (_state, { description }) => page.showText(`<p style="margin: 80px 24px; font: 16px sans-serif">${description}</p>`),
      answered: nothing,
      // Messages of pages in the phone's browser are ignored.
      messaged: (_state, data) => void (look !== 'browser' && answerPage(page, close, data)),
    });
    page.load({ url });
    return () => page.close();
  }, [look, url, close]);
  return (
    <section className={`phone-web ${look}`} aria-label={title}>
      <header>
        <button onClick={() => close()}>{look === 'browser' ? '앱으로 돌아가기' : '닫기'}</button>
        <span>{title}</span>
      </header>
      <div ref={place} />
    </section>
  );
}
