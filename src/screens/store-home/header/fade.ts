import type { PropsWithChildren } from 'react';

export interface FadeProps extends PropsWithChildren {
  height: number;
  isFading: boolean;
  /** Width of the strip without the space for the bar's buttons. */
  visibleWidth: number;
}

/** Opacities towards the end of a strip. */
export const FADE_STEPS = [1, 0.3, 0.1, 0];
