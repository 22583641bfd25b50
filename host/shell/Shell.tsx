import { useEffect } from 'react';
import { pictureAddress } from '../network';
import { changeDevice } from '../phone/device';
import { notification } from '../phone/notification';
import { openBook } from '../phone/reader';
import { useDevice, useValue } from '../phone/use-value';
import { coverApp } from '../toolkit/back-handler';
import { Bars } from './Bars';
import { isLocked } from './lock';
import { Lock } from './Lock';
import { Reader } from './Reader';
import { screen, showOnScreen } from './screen';
import { Sheets } from './Sheets';
import { webWindow } from './web-window';
import { WebWindowView } from './WebWindowView';

/** Everything that the host renders over the app. */
export function Shell({ isWhole }: { isWhole: boolean }) {
  const { isCovered, zoomedImage } = useValue(screen);
  const page = useValue(webWindow);
  const reading = useValue(openBook);
  const isAppLocked = useValue(isLocked);
  const { theme, activity } = useDevice();
  const isLockShown = isAppLocked && activity === 'active';
  return (
    <div className="phone" data-theme={theme}>
      {reading && <Reader {...reading} />}
      {zoomedImage && <Zoomed url={zoomedImage} />}
      {isWhole && activity === 'background' && !page && !isCovered && (
        <button className="phone-home" onClick={() => changeDevice({ activity: 'active' })}>
          <span className="phone-app-icon">b</span>
          앱으로 돌아가기
        </button>
      )}
      {page && <WebWindowView key={page.url} {...page} />}
      {/* Sheets stay hidden until the app is unlocked. */}
      {isLockShown && <Lock />}
      {!isAppLocked && <Sheets />}
      <Notification />
      {isWhole && <Bars isCovered={Boolean(reading || page || zoomedImage || isLockShown)} />}
    </div>
  );
}

function Zoomed({ url }: { url: string }) {
  useEffect(() => coverApp(() => showOnScreen({ zoomedImage: null })), []);
  return (
    <button className="phone-zoomed" aria-label="닫기" onClick={() => showOnScreen({ zoomedImage: null })}>
      <img src={pictureAddress(url)} alt="" />
    </button>
  );
}

const NOTICE_MS = 8000;

function Notification() {
  const shown = useValue(notification);
  useEffect(() => {
    if (!shown) return;
    const timer = setTimeout(() => notification.set(null), NOTICE_MS);
    return () => clearTimeout(timer);
  }, [shown]);
  if (!shown) return null;
  return (
    <div className="phone-notification">
      <button onClick={shown.touch}>
        <strong>{shown.title}</strong>
        {shown.message}
      </button>
      <button aria-label="알림 지우기" onClick={() => notification.set(null)}>
        ×
      </button>
    </div>
  );
}
