import { useState } from 'react';
import type { ArtworkItem } from '#/models/store-home/section-items';

/** One of a work's pictures: any of them, anew whenever its card is mounted. None where the store has none. */
export function useArtwork({ setContents }: Pick<ArtworkItem, 'setContents'>): ArtworkItem['setContents'][number] | undefined {
  const [chance] = useState(Math.random);
  return setContents[Math.floor(chance * setContents.length)];
}
