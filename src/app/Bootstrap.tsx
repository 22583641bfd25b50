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

/** Who waits longer is better off with a screen that is still filling. */
const PATIENCE_MS = 3000;

/**
 * Holds the app back until what the first screen needs is there, but not for long, and not once a start task has
 * failed. Tasks that are still running go on behind the open app.
 */
export function Bootstrap({ children }: PropsWithChildren) {
  const [isReady, setIsReady] = useState(false);
  const updateAppFeature = useUpdateAppFeature();
  // The settings among them: the first screen is drawn in the user's own theme.
  const neededTasks = [useSettings(), useInitializeUserAgent(), useInitializeInterestContents(), useUpdateUser(), readLaunchLink];
  const otherTasks = [useInitializeAirbridgeJavaScript()];
  useWindowInfoEvent();

  // Before anything else that the first drawing sets going.
  useLayoutEffect(() => {
    const openGate = () => {
      void updateAppFeature();
      setIsReady(true);
    };
    const needed = Promise.all(neededTasks.map(run => run()));
    const failure = new Promise((_, reject) => otherTasks.forEach(run => run().catch(reject)));
    within(PATIENCE_MS, Promise.race([needed, failure]), 'Start').then(openGate, openGate);
    // The start tasks belong to the process' start and never run again.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  return isReady ? children : null;
}
