import { useState } from 'react';
import { CodeUpdateBridge, NO_UPDATE } from '#/bridges/CodeUpdateBridge';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';

const FAILED = '오류가 발생했습니다.';

async function updateCode(tell: (status: string) => void): Promise<string> {
  tell('다운로드 가능한 업데이트 확인 중...');
  const { isAvailable, reason } = await CodeUpdateBridge.checkForUpdate();
  if (!isAvailable) return !reason || reason === NO_UPDATE ? '다운로드 가능한 업데이트가 없습니다.' : FAILED;
  tell('다운로드 중...');
  await CodeUpdateBridge.downloadUpdate();
  return '다운로드가 완료되었습니다. 앱을 완전히 종료 후 재시작해주세요.';
}

/** Downloads the app's latest code, and reports the progress. */
export function useCodeUpdate() {
  const once = useOnceAtATime();
  const [status, setStatus] = useState('');
  const update = () =>
    once('update', () =>
      updateCode(setStatus)
        .catch(() => FAILED)
        .then(setStatus),
    );
  return { status, update };
}
