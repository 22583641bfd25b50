import { state } from '../phone/memory';

export interface Screen {
  statusBar: { style: 'light' | 'dark'; colour: number };
  background: string | null;
  environment: string | null;
  zoomedImage: string | null;
  /** Whether a host screen covers the app, which Android then treats as in the background. */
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

/** Fades out the launch screen, which is part of `index.html`. */
export async function hideLaunchScreen(): Promise<void> {
  const launchScreen = globalThis.document?.getElementById('launch');
  if (!launchScreen) return;
  launchScreen.style.pointerEvents = 'none';
  await launchScreen.animate({ opacity: 0 }, 150).finished;
  launchScreen.remove();
}
