import { existsSync } from 'node:fs';
import path from 'node:path';
import { getAndroidResourceFolderName, getAndroidResourceIdentifier } from '@react-native/assets-registry/path-support.js';

/** How a built script makes a picture known to the toolkit. */
const PICTURE = /registerAsset\(\{.*?httpServerLocation:"(.*?)".*?scales:(\[.*?\]).*?name:"(.*?)",type:"(.*?)"/g;

/** Where a phone looks for a picture, for each density that it may ask for. */
const PLACES = {
  android: picture =>
    picture.scales.map(
      scale => `res/${getAndroidResourceFolderName(picture, scale)}/${getAndroidResourceIdentifier(picture)}.${picture.type}`,
    ),
  // No iPhone is denser.
  ios: ({ httpServerLocation, name, scales, type }) =>
    scales.filter(scale => scale <= 3).map(scale => `${httpServerLocation.slice(1)}/${name}${scale === 1 ? '' : `@${scale}x`}.${type}`),
};

/** Throws unless every picture that the script asks for has its files in the folder. */
export function checkPictures(platform, script, folder) {
  const pictures = [...script.matchAll(PICTURE)].map(([, httpServerLocation, scales, name, type]) => ({
    httpServerLocation,
    name,
    scales: JSON.parse(scales),
    type,
  }));
  if (pictures.length === 0) throw new Error('No picture was found in the script, so none can be checked');
  const missing = [...new Set(pictures.flatMap(PLACES[platform]))].filter(file => !existsSync(path.join(folder, file)));
  if (missing.length > 0) throw new Error(`The script asks for pictures that ${folder} lacks:\n${missing.join('\n')}`);
}
