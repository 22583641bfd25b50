import { type PropsWithChildren, useEffect, useState } from 'react';
import { useWindowInfoEvent } from '#/context/WindowInfo';
import { useUpdateUser } from './account/useUpdateUser';
import { useUpdateAppFeature } from './app-feature';
import { useSettings } from './settings-sync';
import { useInitializeAirbridgeJavaScript } from './start-tasks/attribution-script';
import { useInitializeInterestContents } from './start-tasks/followed-order';
import { useInitializeUserAgent } from './start-tasks/user-agent';

/** Holds the app back until the start tasks have all finished or one of them has failed. */
export function Bootstrap({ children }: PropsWithChildren) {
  const [isReady, setIsReady] = useState(false);
  const updateAppFeature = useUpdateAppFeature();
  const startTasks = [useInitializeUserAgent(), useInitializeAirbridgeJavaScript(), useInitializeInterestContents(), useUpdateUser()];
  useWindowInfoEvent();
  useSettings();

  useEffect(() => {
    const openGate = () => {
      void updateAppFeature();
      setIsReady(true);
    };
    Promise.all(startTasks.map(run => run())).then(openGate, openGate);
    // The start tasks belong to the process' start and never run again.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  return isReady ? children : null;
}
