import { existsSync } from 'node:fs';
import path from 'node:path';
import { getAndroidResourceFolderName, getAndroidResourceIdentifier } from '@react-native/assets-registry/path-support.js';

/** Matches the calls by which a built script registers its pictures. */
const PICTURE = /registerAsset\(\{.*?httpServerLocation:"(.*?)".*?scales:(\[.*?\]).*?name:"(.*?)",type:"(.*?)"/g;

/** Returns the files in which a phone looks for a picture, one for each pixel density. */
const PLACES = {
  android: picture =>
    picture.scales.map(
      scale => `res/${getAndroidResourceFolderName(picture, scale)}/${getAndroidResourceIdentifier(picture)}.${picture.type}`,
    ),
  // iPhones have at most three pixels per point.
  ios: ({ httpServerLocation, name, scales, type }) =>
    scales.filter(scale => scale <= 3).map(scale => `${httpServerLocation.slice(1)}/${name}${scale === 1 ? '' : `@${scale}x`}.${type}`),
};

/** Throws if the folder lacks a file of any picture that the script uses. */
export function checkPictures(platform, script, folder) {
  const pictures = [...script.matchAll(PICTURE)].map(([, httpServerLocation, scales, name, type]) => ({
    httpServerLocation,
    name,
    scales: JSON.parse(scales),
    type,
  }));
  if (pictures.length === 0) throw new Error('No picture was found in the script, so none can be checked');
  const missing = [...new Set(pictures.flatMap(PLACES[platform]))].filter(file => !existsSync(path.join(folder, file)));
  if (missing.length > 0) throw new Error(`${folder} lacks pictures that the script uses:\n${missing.join('\n')}`);
}
