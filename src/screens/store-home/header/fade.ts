import type { PropsWithChildren } from 'react';

export interface FadeProps extends PropsWithChildren {
  height: number;
  isFading: boolean;
  /** What follows belongs to the bar's buttons. */
  visibleWidth: number;
}

/** How much shows towards the end of a strip. */
export const FADE_STEPS = [1, 0.3, 0.1, 0];
