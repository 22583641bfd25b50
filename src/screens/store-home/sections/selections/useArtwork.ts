import { useState } from 'react';
import type { ArtworkItem } from '#/models/store-home/section-items';

/** Picks one of a work's pictures at random each time its card mounts. `undefined` if the store has none. */
export function useArtwork({ setContents }: Pick<ArtworkItem, 'setContents'>): ArtworkItem['setContents'][number] | undefined {
  const [chance] = useState(Math.random);
  return setContents[Math.floor(chance * setContents.length)];
}
