import { Dimensions } from 'react-native-web';
import { host } from '#host';
import type { Os, Theme } from '../phone/device';
import type { Build } from './build.mjs';
import { findFaults, withoutPlaces } from './layout/faults';
import type { Look } from './layout/look';
import { type Phone, startPhone } from './phone';
import { loadPicture } from './pictures';
import { link, SCENES, SIGNED_OUT, type Steps } from './scenes';

export const WINDOWS = {
  phone: { width: 390, height: 844 },
  'small-phone': { width: 320, height: 640 },
  'wide-phone': { width: 844, height: 390 },
  tablet: { width: 820, height: 1180 },
  'wide-tablet': { width: 1180, height: 820 },
};

export interface Device {
  os: Os;
  window: keyof typeof WINDOWS;
  theme?: Theme;
}

/** How far a screen is scrolled, in windows. The parts of these screens differ down to the end, while lists repeat theirs. */
const LONG = ['GenreHome', 'ContentsHome'];
const lengthOf = (route: string) => (LONG.includes(route) ? 15 : 3);

interface Stop {
  /** Name of the screen, and of its state if it has several. */
  name: string;
  look: Look;
  /** What users can't see or press, and what the phone refused, unless an earlier stop had the same fault. */
  faults: string[];
}

interface Scene {
  route: string;
  name: string;
  steps: Steps;
  user: string | null;
}

const isSteps = (given: Steps | Record<string, Steps>): given is Steps => Array.isArray(given);

/** Signed-out users come last, since a change of the user loads everything again. */
const ALL: readonly Scene[] = [
  ...Object.entries(SCENES).flatMap(([route, given]) =>
    Object.entries(isSteps(given) ? { '': given } : given).map(([state, steps]) => ({
      route,
      name: [route, state].filter(Boolean).join('-'),
      steps,
      user: 'reader',
    })),
  ),
  ...Object.entries(SIGNED_OUT).map(([route, steps]) => ({ route, name: `${route}-signed-out`, steps, user: null })),
];

/** Returns why a step was impossible. */
async function follow(phone: Phone, steps: Steps): Promise<string[]> {
  for (const step of steps) {
    try {
      await (typeof step === 'string' ? phone.press(step) : step(phone));
    } catch (error) {
      return [String(error)];
    }
    await phone.rest();
  }
  return [];
}

/** Opens the screens whose names contain one of the texts, or all, and scrolls through them. */
export async function* tour({ os, window, theme = 'light' }: Device, build: Build, wanted: readonly string[] = []): AsyncGenerator<Stop> {
  const size = WINDOWS[window];
  Dimensions.set({ window: size, screen: size });
  host.reset();
  host.device({ os, theme, isTablet: window.endsWith('tablet') });
  host.answer('RNScreenManager', 'tryConfirmPassword', async () => true);
  host.answer('RNSettingsManager', 'tryVerifyOrSetupPasscode', async () => true);
  host.answer('RNLargeImageLoader', 'getSize', async (url: string, { width }: { width: number }) => {
    const picture = await loadPicture(url);
    return picture ? { width, height: (picture.height * width) / picture.width } : {};
  });
  await host.user('reader');
  const phone = startPhone(os, build);
  const isWanted = ({ name }: Scene) => wanted.length === 0 || wanted.some(text => name.toLowerCase().includes(text.toLowerCase()));
  const known = new Set<string>();
  function isNew(fault: string): boolean {
    const before = known.size;
    return known.add(withoutPlaces(fault)).size > before;
  }
  try {
    await phone.rest();
    for (const { route, name, steps, user } of ALL.filter(isWanted)) {
      if (host.userName() !== user) await host.user(user);
      const way = await follow(phone, [link('ZeDare'), ...steps]);
      if (phone.route() !== route) way.push(`${phone.route()} is open instead`);
      if (phone.texts().includes('새로고침')) way.push('A request has failed');
      for (let page = 1; page === 1 || (page <= lengthOf(route) && phone.scrollOn()); page += 1) {
        if (page > 1) await phone.rest();
        const look = phone.look();
        const found = [...findFaults(look), ...phone.faults].filter(isNew);
        yield { name: page > 1 ? `${name}-${page}` : name, look, faults: [...way.splice(0), ...found] };
        phone.faults.clear();
      }
    }
  } finally {
    phone.stop();
  }
}
