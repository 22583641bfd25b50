import { useCallback, useState } from 'react';
import type { PreviewImage } from '#/api/preview-images';

const initialState = {
  images: [] as PreviewImage[],
  /** The book whose pictures have failed to load. */
  failedId: undefined as string | undefined,
  /** Whether the user has opened the whole preview. */
  isWhole: false,
  isIntroOpened: false,
};

/**
 * All that changes the preview's height. The page keeps it, since the preview unmounts while the page lies deep below other
 * screens, and must then return as high as it was.
 */
export function usePreviewState() {
  const [state, setState] = useState(initialState);
  const update = useCallback((change: Partial<typeof initialState>) => setState(current => ({ ...current, ...change })), []);
  return { ...state, update };
}

export type PreviewState = ReturnType<typeof usePreviewState>;
