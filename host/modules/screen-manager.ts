/*
 * Carries out the app's `RNScreenManager` calls by changing what the shell shows, changing the
 * device or opening a sheet. Both charging calls run inside `cover`, which on Android moves the
 * app to the background for the length of the flow and then makes it active again. In a browser,
 * the module also sends the app events when the viewport changes its size or orientation.
 */
import type { AutoChargeKind } from '../../store-server/readers/reader';
import { defineModule, emit } from '../native/modules';
import { changeDevice, device, windowInfo } from '../phone/device';
import { launch } from '../phone/launch';
import { askStore } from '../phone/store';
import { hideLaunchScreen, screen, showOnScreen } from '../shell/screen';
import { confirm, present } from '../shell/sheets';
import { openPage } from '../shell/web-window';
import { renewUser } from './account-manager';

/** Converts "#aarrggbb" to CSS's "#rrggbbaa". */
const cssColour = (colour: string) => colour.replace(/^#(..)(.{6})$/, '#$2$1');

const CHARGES = [10_000, 30_000, 50_000];

/**
 * Does nothing on iOS, where the app stays active behind a sheet. On Android, the flag is set
 * before the activity changes, so `isInForeground`, which accepts either, stays true while an
 * active app is being covered.
 */
function setCovered(isCovered: boolean): void {
  if (device().os !== 'android') return;
  showOnScreen({ isCovered });
  changeDevice({ activity: isCovered ? 'background' : 'active' });
}

const MESSAGE = '실제로 결제되지는 않습니다.';
/**
 * The amount 10,000 becomes the label "10,000원 충전" with the value 10000. No amount may be 0,
 * because the flows below take a falsy result for a cancelled sheet.
 */
const choices = CHARGES.map(won => ({ label: `${won.toLocaleString('ko-KR')}원 충전`, value: won }));

/** Covers the app until the flow closes, whether or not anything was charged. */
async function cover(flow: () => Promise<void>): Promise<void> {
  setCovered(true);
  try {
    await flow();
  } finally {
    // This also runs when a store request fails, so the app doesn't stay in the background. The
    // error still reaches the caller.
    setCovered(false);
  }
}

export const charge = () =>
  cover(async () => {
    const won = await present({ title: '캐시 충전', message: MESSAGE, choices });
    if (won) await askStore('charge', { won });
  });

/** Starts automatic charging, or ends it if it is on. */
const chargeAutomatically = (kind: AutoChargeKind) =>
  cover(async () => {
    const title = kind === 'period' ? '정기 자동충전' : '잔액 기준 자동충전';
    // The same store call serves three purposes: `kind` alone reads the current amount, a number
    // in `won` starts charging, and null ends it.
    const current = await askStore('auto-charge', { kind });
    if (!current) {
      const won = await present({ title, message: MESSAGE, choices });
      if (won) await askStore('auto-charge', { kind, won });
    } else if (await confirm(title, `${current.toLocaleString('ko-KR')}원씩 충전하고 있습니다.`, '해지하기')) {
      await askStore('auto-charge', { kind, won: null });
    }
  });

defineModule('RNScreenManager', {
  constants: { WindowInfo: windowInfo },
  tell: {
    async hideLaunchScreen() {
      // This calls the imported function, not the method itself, since a method's name isn't in
      // scope in its body. The event waits until it is done.
      await hideLaunchScreen();
      // `true` in this event means that the launch screen is gone.
      emit('RNScreenManager', 'splashScreenVisibleChanged', true);
    },
    // The other launch values must be carried over, since `set` gets a whole new object.
    updateLastTabBar: (tab: string) => launch.set({ ...launch.get(), lastTabBar: tab }),
    resignNativeScreen: () => {},
    tryExitAppOnBackPressed: () => changeDevice({ activity: 'background' }),
    setStatusBarStyle: (style: 'light' | 'dark', colour: number) => showOnScreen({ statusBar: { style, colour } }),
    showSelectPurchaseTutorial: () => {},
    updateEnvironmentMark: (environment?: string) => showOnScreen({ environment: environment ?? null }),
    tryOpenFreeChargingStation: (params: object) => present({ title: '무료 충전소', message: JSON.stringify(params), cancel: '닫기' }),
    tryOpenFreeChargingStationInquiry: () => present({ title: '무료 충전소 문의', cancel: '닫기' }),
    async openChangeAccountInfoWebView(_screen: string, title: string, url: string) {
      await openPage({ look: 'window', title, url });
      // Runs only after `openPage` resolves, and is skipped if that rejects.
      await renewUser();
    },
    showZoomImage: (url: string) => showOnScreen({ zoomedImage: url }),
    goBack: () => {},
    setReportTotalViewCount: () => {},
    // For example, "#80112233" becomes "#11223380". A colour without alpha, such as "#112233",
    // doesn't match the pattern and passes unchanged.
    setRootViewBackground: (colour: string) => showOnScreen({ background: cssColour(colour) }),
    setSoftInputMode: () => {},
  },
  ask: {
    tryCashCharge: () => charge(),
    // "PERIOD" and "period" both mean the periodic kind. A missing or different type falls back to
    // the balance kind.
    tryAutoCharge: (type?: string) => chargeAutomatically(type?.toLowerCase() === 'period' ? 'period' : 'balance'),
    tryConfirmPassword: () => confirm('비밀번호 확인'),
    // The host has no other screen to go back to.
    canGoBack: () => false,
    // A covered app counts as being in the foreground, although its activity is "background"
    // during a charging flow.
    isInForeground: () => device().activity === 'active' || screen.get().isCovered,
    getDeviceInfo() {
      const { width, height } = windowInfo();
      return { systemTheme: device().theme, deviceWidth: width, deviceHeight: height, deviceRatio: height / width };
    },
  },
});

if (typeof window !== 'undefined') {
  let { screenOrientation } = windowInfo();
  const tellSize = () => {
    const info = windowInfo();
    emit('RNScreenManager', 'screenSize', info);
    // Each resize reports the size, but a rotation is reported only if the orientation differs
    // from the last one seen.
    if (info.screenOrientation === screenOrientation) return;
    screenOrientation = info.screenOrientation;
    emit('RNScreenManager', 'deviceRotation', screenOrientation);
  };
  window.visualViewport?.addEventListener('resize', tellSize);
}
