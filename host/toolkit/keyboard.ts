import { watchDevice } from '../phone/device';

/** No keyboard is shown on the screen, but its events follow the focus of text fields. */

type Listener = (event: object) => void;

const listeners = new Map<string, Set<Listener>>();
let isShown = false;

const isField = (place: unknown): place is HTMLElement =>
  place instanceof HTMLElement &&
  place.matches('textarea, [contenteditable="true"], input:not([type=checkbox], [type=range], [type=radio])');

function tell(change: 'Show' | 'Hide'): void {
  const event = { duration: 0, easing: 'keyboard', endCoordinates: { screenX: 0, screenY: innerHeight, width: innerWidth, height: 0 } };
  for (const moment of ['Will', 'Did']) listeners.get(`keyboard${moment}${change}`)?.forEach(listener => listener(event));
}

function show(isWanted: boolean): void {
  if (isWanted === isShown) return;
  isShown = isWanted;
  tell(isWanted ? 'Show' : 'Hide');
}

const follow = () => show(isField(document.activeElement));

/** Hides the keyboard as Android itself does: the field keeps the focus, and a tap on it shows the keyboard again. */
export const hideKeyboard = () => show(false);

export const Keyboard = {
  isVisible: () => isShown,
  metrics: () => undefined,
  dismiss() {
    if (isField(document.activeElement)) document.activeElement.blur();
  },
  addListener(name: string, listener: Listener) {
    const own = listeners.get(name) ?? new Set();
    listeners.set(name, own.add(listener));
    return { remove: () => void own.delete(listener) };
  },
  removeAllListeners: (name: string) => void listeners.delete(name),
  scheduleLayoutAnimation: () => {},
};

if (typeof window !== 'undefined') {
  // While the focus moves between two fields, neither has it for a moment.
  const soon = () => queueMicrotask(follow);
  document.addEventListener('focusin', soon);
  document.addEventListener('click', event => event.target === document.activeElement && soon());
  document.addEventListener('focusout', event => isField(event.relatedTarget) || setTimeout(follow, 0));
  watchDevice(({ os, activity }) => os === 'android' && activity === 'background' && hideKeyboard());
}
