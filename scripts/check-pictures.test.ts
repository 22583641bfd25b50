import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { checkPictures } from './check-pictures.mjs';

const asks = (name: string, scales: number[]) =>
  `r(d[0]).registerAsset({__packager_asset:!0,httpServerLocation:"/assets/src/images",width:48,height:96,scales:[${scales}],hash:"88af",name:"${name}",type:"png"});`;
const SCRIPT = asks('cart', [1]) + asks('back-icon', [1, 4]);

test.each([
  [
    'android',
    ['res/drawable-mdpi/src_images_cart.png', 'res/drawable-mdpi/src_images_backicon.png', 'res/drawable-xxxhdpi/src_images_backicon.png'],
  ],
  ['ios', ['assets/src/images/cart.png', 'assets/src/images/back-icon.png']],
])('a build for %s fails until each picture lies where the phone looks for it', (platform, files) => {
  const folder = mkdtempSync(path.join(tmpdir(), 'pictures-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  for (const file of files) {
    expect(() => checkPictures(platform, SCRIPT, folder)).toThrow(file);
    mkdirSync(path.dirname(path.join(folder, file)), { recursive: true });
    writeFileSync(path.join(folder, file), '');
  }
  checkPictures(platform, SCRIPT, folder);
});

test('a script without recognisable pictures fails the check', () => {
  expect(() => checkPictures('android', SCRIPT.replaceAll('name:', 'title:'), '.')).toThrow('No picture');
});
