import sharp from 'sharp';
import { localAddress } from '../network';
import type { Size } from './layout/view';
import { during, send } from './store';

const loaded = new Map<string, Promise<Size | null>>();

async function load(uri: string): Promise<Size | null> {
  const answer = await send(localAddress(uri));
  if (!answer.ok) return null;
  const { width, height } = await during(sharp(await answer.arrayBuffer()).metadata());
  return { width, height };
}

/** Returns the size of a picture from the store, since the app follows it. */
export function loadPicture(uri: string): Promise<Size | null> {
  const picture = loaded.get(uri) ?? load(uri).catch(() => null);
  loaded.set(uri, picture);
  return picture;
}
