import { called } from '../native/modules';
import { isAnswerable } from '../phone/answers';
import { remembered } from '../phone/memory';
import { present } from '../shell/sheets';
import { openPage, webWindow } from '../shell/web-window';
import { comeToForeground, goToBackground } from './system';

const SCHEMES = ['quvo:', 'quvoappstore:', 'quvoonestore:', 'quvoplaystore:'];

/** Link that the app opens at its next start. */
const launchLink = remembered<string | null>('launch-link', null);
const initialUrl = launchLink.get();
if (initialUrl) launchLink.set(null);

const listeners = new Set<(event: { url: string }) => void>();

/** Whether the system knows an app for the address. Android treats a whole "intent:" link as an address, which no app opens. */
const isOpenable = (url: string) => URL.canParse(url) && new URL(url).protocol !== 'intent:';

/** Besides web addresses, phones tell only about the schemes that the host lists: those of this app and its sibling. */
const canOpen = (url: string) => [...SCHEMES, 'vorpa:', 'http:', 'https:'].some(scheme => url.startsWith(scheme));

/** Sends a link from outside to the running app, or keeps it for the next start. */
export function openLink(url: string, how: 'running' | 'launch' = 'running'): void {
  if (how === 'launch') return launchLink.set(url);
  webWindow.get()?.close();
  comeToForeground();
  listeners.forEach(listener => listener({ url }));
}

async function openUrl(url: string) {
  if (!isOpenable(url)) throw new Error(`Could not open URL '${url}'`);
  const { protocol } = new URL(url);
  if (SCHEMES.includes(protocol)) return openLink(url);
  goToBackground();
  if (protocol === 'https:' || protocol === 'http:') void openPage({ look: 'browser', title: url, url }).then(comeToForeground);
  else void present({ title: '다른 앱에서 열기', message: url, cancel: '앱으로 돌아가기' }).then(comeToForeground);
}

isAnswerable('Linking', 'getInitialURL');
isAnswerable('Linking', 'openURL');
isAnswerable('Linking', 'canOpenURL');
isAnswerable('Linking', 'openSettings');

export const Linking = {
  getInitialURL: async () => called('Linking', 'getInitialURL', [], () => initialUrl) as string | null,
  addEventListener(_name: 'url', listener: (event: { url: string }) => void) {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  },
  canOpenURL: async (url: string) => called('Linking', 'canOpenURL', [url], canOpen),
  openURL: async (url: string) => called('Linking', 'openURL', [url], openUrl),
  openSettings: async () => called('Linking', 'openSettings', [], () => {}),
};
