import { fileURLToPath } from 'node:url';
import sharp from 'sharp';
import { expect, it } from 'vitest';
import { type ImageAsset, Images } from './images';

it('every image file is three times as large as its displayed size', async () => {
  for (const [name, asset] of Object.entries<ImageAsset>(Images)) {
    for (const file of 'single' in asset ? [asset.single] : [asset.light, asset.dark]) {
      const { width, height } = await sharp(fileURLToPath(String(file))).metadata();
      expect({ name, width, height }).toEqual({ name, width: asset.size.width * 3, height: asset.size.height * 3 });
    }
  }
});
