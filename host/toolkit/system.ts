import { useSyncExternalStore } from 'react';
import { changeDevice, device, watchDevice, type Theme } from '../phone/device';

export const AppState = {
  isAvailable: true,
  get currentState() {
    return device().activity;
  },
  addEventListener(name: 'change' | 'memoryWarning' | 'blur' | 'focus', listener: (state: string) => void) {
    const remove = watchDevice(({ activity }, before) => {
      if (name === 'change' && activity !== before.activity) listener(activity);
    });
    return { remove };
  },
};

/** Colour scheme set by the app; `null` follows the device. */
let ownScheme: Theme | null = null;
const scheme = () => ownScheme ?? device().theme;
const schemeListeners = new Set<(preferences: { colorScheme: Theme }) => void>();
let reported = scheme();
function reportScheme() {
  if (scheme() === reported) return;
  reported = scheme();
  schemeListeners.forEach(listener => listener({ colorScheme: reported }));
}
watchDevice(reportScheme);

export const Appearance = {
  getColorScheme: scheme,
  setColorScheme(chosen: Theme | 'unspecified' | null) {
    ownScheme = chosen === 'unspecified' ? null : chosen;
    reportScheme();
  },
  addChangeListener(listener: (preferences: { colorScheme: Theme }) => void) {
    schemeListeners.add(listener);
    return { remove: () => void schemeListeners.delete(listener) };
  },
};

const watchScheme = (listener: () => void) => Appearance.addChangeListener(listener).remove;
export const useColorScheme = () => useSyncExternalStore(watchScheme, scheme, scheme);

export const Platform = {
  get OS() {
    return device().os;
  },
  get Version() {
    return device().systemVersion;
  },
  get isPad() {
    return device().os === 'ios' && device().isTablet;
  },
  isTV: false,
  isTesting: false,
  constants: {},
  select: (choices: Record<string, unknown>) =>
    device().os in choices ? choices[device().os] : 'native' in choices ? choices.native : choices.default,
};

export const goToBackground = () => changeDevice({ activity: 'background' });
export const comeToForeground = () => changeDevice({ activity: 'active' });
