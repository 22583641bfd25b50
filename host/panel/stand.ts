import { state } from '../phone/memory';
import './stand.css';

/** The phone's frame. This module needs no library, so that the phone starts while the panel still loads. */

const SIZE_KEY = 'desk/size';
/** Space around the phone. The default size fits a window 900 pixels high without scaling. */
const MARGIN = 28;

const asked = new URLSearchParams(window.location.search);
const [width = 390, height = 844] = (localStorage.getItem(SIZE_KEY) ?? '').split('x').map(Number).filter(Boolean);

export const size = state({ width: Number(asked.get('width')) || width, height: Number(asked.get('height')) || height });

const table = document.createElement('main');
const phoneCase = document.createElement('div');
export const frame = document.createElement('iframe');

function fit(): void {
  const { width, height } = size.get();
  const scale = Math.min(1, (table.clientHeight - 2 * MARGIN) / height, (table.clientWidth - 2 * MARGIN) / width);
  Object.assign(phoneCase.style, { width: `${width * scale}px`, height: `${height * scale}px` });
  frame.style.transform = scale < 1 ? `scale(${scale})` : '';
  phoneCase.style.setProperty('--scale', String(scale));
}

asked.set('app', 'phone');
frame.title = 'Phone';
frame.src = `?${asked}`;
Object.assign(frame.style, { width: `${size.get().width}px`, height: `${size.get().height}px` });
// This launch screen stays until the phone's own page shows one.
const launchScreen = document.getElementById('launch')!;
frame.addEventListener('load', () => launchScreen.remove(), { once: true });
phoneCase.append(launchScreen, frame);
table.append(phoneCase);
document.body.prepend(table);
Object.defineProperty(window, 'host', { configurable: true, get: () => frame.contentWindow?.host });

// The phone may resize itself, from a test or from the console.
new ResizeObserver(() => {
  const next = { width: frame.offsetWidth, height: frame.offsetHeight };
  localStorage.setItem(SIZE_KEY, `${next.width}x${next.height}`);
  size.set(next);
  fit();
}).observe(frame);
new ResizeObserver(fit).observe(table);
