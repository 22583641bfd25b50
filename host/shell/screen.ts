import { state } from '../phone/memory';

/** What the phone shows around the app. */
export interface Screen {
  statusBar: { style: 'light' | 'dark'; colour: number };
  background: string | null;
  environment: string | null;
  zoomedImage: string | null;
  /** A screen of the host itself lies over the app, which Android then takes for the background. */
  isCovered: boolean;
}

export const screen = state<Screen>({
  statusBar: { style: 'dark', colour: 0 },
  background: null,
  environment: null,
  zoomedImage: null,
  isCovered: false,
});

export const showOnScreen = (change: Partial<Screen>): void => screen.set({ ...screen.get(), ...change });

/** It stands in the page itself, so that it is there before any code. */
export async function hideLaunchScreen(): Promise<void> {
  const launchScreen = globalThis.document?.getElementById('launch');
  if (!launchScreen) return;
  launchScreen.style.pointerEvents = 'none';
  await launchScreen.animate({ opacity: 0 }, 150).finished;
  launchScreen.remove();
}
