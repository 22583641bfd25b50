import { useState } from 'react';
import type { ArtworkItem } from '#/models/store-home/section-items';

/** Picks one of a work's pictures at random when the card mounts. `undefined` if there are none. */
export function useArtwork({ setContents }: Pick<ArtworkItem, 'setContents'>): ArtworkItem['setContents'][number] | undefined {
  const [chance] = useState(Math.random);
  return setContents[Math.floor(chance * setContents.length)];
}
