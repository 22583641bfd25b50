import { state } from '../phone/memory';

/** What the phone shows around the app. */
export interface Screen {
  isLaunchScreenShown: boolean;
  statusBar: { style: 'light' | 'dark'; colour: number };
  background: string | null;
  environment: string | null;
  zoomedImage: string | null;
}

export const screen = state<Screen>({
  isLaunchScreenShown: true,
  statusBar: { style: 'dark', colour: 0 },
  background: null,
  environment: null,
  zoomedImage: null,
});

export const showOnScreen = (change: Partial<Screen>): void => screen.set({ ...screen.get(), ...change });
