/*
 * Answers the app's `RNSettingsManager` calls from values held in `remembered` stores: the
 * settings, the passcode and the size of the voice data. Sheets ask for passcodes, choices and
 * confirmations, and their results decide whether a store is written. Removing all data signs the
 * user out before it resets these stores along with the books and launch values. On Android the
 * app then exits and reloads when it becomes active again.
 */
import type { HostSettings } from '#/bridges/host-contract';
import { defineModule } from '../native/modules';
import { freeBooks, kept } from '../phone/books';
import { changeDevice, device, watchDevice } from '../phone/device';
import { launch } from '../phone/launch';
import { forgetAppStorage, remembered } from '../phone/memory';
import { confirm, present } from '../shell/sheets';
import { signIn } from './account-manager';

/**
 * Shared by the fresh settings and the passcode reset, so that both turn off the same switches.
 */
const NO_LOCK = {
  isAppLockEnabledOnPasscodeLock: false,
  isBiometricUnlockEnabledOnPasscodeLock: false,
  isOnlyViewingDownloadedBooksOnPasscodeLock: false,
};

const FRESH: HostSettings = {
  ...NO_LOCK,
  comicQualityOnDownload: 'recommended',
  customFontFileNameOnViewer: null,
  downloadPathOnLibrary: null,
  isAllowCaptureAndRecording: false,
  isAppPushEnabledOnApp: false,
  isBookCoverHiddenOnLibrary: false,
  isHidingSoftKeyEnabledOnViewer: false,
  isReadingNoteSyncEnabledOnViewer: true,
  isReadingProgressSyncEnabledOnViewer: true,
  isRecentBookShowingOnLibrary: true,
  themeMode: 'system',
};

export const settings = remembered('settings', FRESH);
export const passcode = remembered<string | null>('passcode', null);
const voiceBytes = remembered('voice-bytes', 83_000_000);

const enter = (title: string) =>
  present<string>({ title, input: { label: '암호', isSecret: true }, choices: [{ label: '확인', value: '' }] });

/**
 * Cancelling or entering nothing keeps the earlier passcode and gives false, so true means that a
 * new one was stored.
 */
async function setPasscode(title: string): Promise<boolean> {
  const code = await enter(title);
  if (code) passcode.set(code);
  return Boolean(code);
}

/**
 * Asks until the code matches, which gives true, or the user cancels, which gives false. A wrong
 * code only changes the title of the next prompt.
 */
async function verifyPasscode(): Promise<boolean> {
  let title = '암호 입력';
  for (;;) {
    const code = await enter(title);
    if (code === null) return false;
    if (code === passcode.get()) return true;
    title = '암호가 다릅니다. 다시 입력해주세요.';
  }
}

/** Rejects if the user cancels, since an empty string would count as a choice. */
async function choose(title: string, values: string[]): Promise<string> {
  const chosen = await present({ title, choices: values.map(value => ({ label: value, value })) });
  if (chosen === null) throw new Error('Nothing was chosen');
  return chosen;
}

/** Ends the app, which starts anew when the user comes back. */
function exit() {
  changeDevice({ activity: 'background' });
  // Other device changes also arrive here, but they don't reload the page while the app is in the
  // background.
  watchDevice(({ activity }) => activity === 'active' && window.location.reload());
}

/** Resets the app to a fresh install. Purchases stay in the store. */
async function removeAppData() {
  // Signing out comes first. If it rejects, nothing below runs and the data stays as it was.
  await signIn(null);
  forgetAppStorage();
  settings.set(FRESH);
  passcode.set(null);
  // This goes to 0, not back to the 83,000,000 that the value starts with.
  voiceBytes.set(0);
  kept.set({});
  freeBooks.set([]);
  launch.set({});
}

defineModule('RNSettingsManager', {
  tell: {
    // The new passcode is asked for only after the current one was entered correctly. Cancelling
    // either prompt leaves the passcode unchanged.
    tryChangePasscode: async () => (await verifyPasscode()) && setPasscode('새 암호'),
    removeTemporaryFilesAll: () => {},
    tryImportLocalFile: () => present({ title: '파일 선택', message: '가져올 파일이 없습니다.', cancel: '닫기' }),
    tryOpenAppStore: () => present({ title: '앱 스토어', message: device().appId, cancel: '닫기' }),
    tryOpenLicensePage: () => present({ title: '오픈소스 라이선스', cancel: '닫기' }),
    appExit: exit,
    tryResetLastLoginMethod: () => {},
    testCheckForAppUpdate: () => present({ title: '앱 업데이트 확인', message: '최신 버전입니다.', cancel: '닫기' }),
  },
  ask: {
    getAppFeature: () => ({
      isAppThemeAutomaticChangeAvailable: true,
      isAppThemeChangeAvailable: true,
      isBiometricsAvailable: true,
      isDeveloperMenuAvailable: true,
      isDownloadPathChangeAvailable: device().os === 'android',
      isSoftKeyAvailable: device().os === 'android',
    }),
    getSettings: settings.get,
    // Settings that are missing from `next` keep their current values.
    syncSettings: (next: HostSettings) => settings.set({ ...settings.get(), ...next }),
    // One call covers both cases: without a passcode it sets one, otherwise it checks the entry.
    // Either way, true means that the user finished the prompt.
    tryVerifyOrSetupPasscode: () => (passcode.get() ? verifyPasscode() : setPasscode('암호 설정')),
    async tryResetPasscode() {
      const isSure = await confirm('암호 잠금 초기화', '설정한 암호를 지웁니다.', '초기화');
      if (isSure) {
        passcode.set(null);
        // The lock switches go off together with the passcode, so that no lock stays on without a
        // code to open it.
        settings.set({ ...settings.get(), ...NO_LOCK });
      }
      return isSure;
    },
    tryChangeDownloadPath: () => choose('다운로드 위치', ['/storage/emulated/0/Books', '/storage/sd-card/Books']),
    tryImportCustomFont: () => choose('글꼴 선택', ['NanumMyeongjo.ttf']),
    async removeAppDataAll() {
      // On iOS this asks for no confirmation here, and the app keeps running afterwards.
      if (device().os === 'ios') return removeAppData();
      // On Android, the system settings clear the data and end the app.
      if (!(await confirm('앱 정보', '앱의 모든 데이터를 지웁니다.', '데이터 삭제'))) return;
      // The data must be gone before the exit, since the reload that follows starts the app from
      // what is stored.
      await removeAppData();
      exit();
    },
    removeAITTSSpeakerFileData() {
      voiceBytes.set(0);
      return true;
    },
    getAITTSSpeakerFileDataVolume: voiceBytes.get,
    getAITTSSpeakerVersion: () => '1.2.0',
    getAITTSLibraryVersion: () => '3.0.1',
  },
});
