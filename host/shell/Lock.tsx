import { useEffect, useState } from 'react';
import { passcode, settings } from '../modules/settings-manager';
import { BackHandler, coverApp } from '../toolkit/back-handler';
import { isLocked } from './lock';

const unlock = () => isLocked.set(false);

/** Hides the app until its passcode is entered. */
export function Lock() {
  const [text, setText] = useState('');
  const [isWrong, setIsWrong] = useState(false);
  useEffect(() => coverApp(BackHandler.exitApp), []);
  return (
    <form
      className="phone-lock"
      aria-label="앱 잠금"
      onSubmit={event => {
        event.preventDefault();
        if (text === passcode.get()) return unlock();
        setIsWrong(true);
        setText('');
      }}
    >
      <h2>앱이 잠겨 있습니다</h2>
      <p role="status">{isWrong ? '암호가 다릅니다. 다시 입력해주세요.' : '암호를 입력해주세요.'}</p>
      <input autoFocus aria-label="암호" type="password" autoComplete="off" value={text} onChange={event => setText(event.target.value)} />
      <button>잠금 해제</button>
      {settings.get().isBiometricUnlockEnabledOnPasscodeLock && (
        <button type="button" onClick={unlock}>
          생체 인식으로 잠금 해제
        </button>
      )}
    </form>
  );
}
