import { type PropsWithChildren, useLayoutEffect, useState } from 'react';
import { within } from '#/base/timing';
import { useUpdateAppFeature } from '#/context/useUpdateAppFeature';
import { useWindowInfoEvent } from '#/context/WindowInfo';
import { readLaunchLink } from '#/links/linking';
import { useUpdateUser } from './account/useUpdateUser';
import { useSettings } from './settings-sync';
import { useInitializeAirbridgeJavaScript } from './start-tasks/attribution-script';
import { useInitializeInterestContents } from './start-tasks/followed-order';
import { useInitializeUserAgent } from './start-tasks/user-agent';

/** Longest wait for the start tasks: a screen that is still loading is better than none. */
const PATIENCE_MS = 3000;

/**
 * Renders the app once the first screen's start tasks have ended, any start task has failed, or `PATIENCE_MS` is over.
 * Unfinished tasks go on.
 */
export function Bootstrap({ children }: PropsWithChildren) {
  const [isReady, setIsReady] = useState(false);
  const updateAppFeature = useUpdateAppFeature();
  // The settings are among these tasks, so that the first screen has the user's theme.
  const neededTasks = [useSettings(), useInitializeUserAgent(), useInitializeInterestContents(), useUpdateUser(), readLaunchLink];
  const otherTasks = [useInitializeAirbridgeJavaScript()];
  useWindowInfoEvent();

  // A layout effect runs the start tasks before all other effects of the first render.
  useLayoutEffect(() => {
    const openGate = () => {
      void updateAppFeature();
      setIsReady(true);
    };
    const needed = Promise.all(neededTasks.map(run => run()));
    const failure = new Promise((_, reject) => otherTasks.forEach(run => run().catch(reject)));
    within(PATIENCE_MS, Promise.race([needed, failure]), 'Start').then(openGate, openGate);
    // The start tasks run only on mount.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  return isReady ? children : null;
}
