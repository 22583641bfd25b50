// Builds the app for the host of one platform. All of dist/<platform>/ goes into the host, but not the source map.
import { cpSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { bundleCommand } from '@react-native/community-cli-plugin';
import { checkPictures } from './check-pictures.mjs';

const LAYOUTS = {
  // The folders of an Android module.
  android: { bundle: 'assets/index.android.bundle', pictures: 'res', fonts: 'assets/fonts' },
  // The folders of an iOS app's resources. The toolkit adds "assets" for the pictures.
  ios: { bundle: 'main.jsbundle', pictures: '.', fonts: 'fonts' },
};

const [platform] = process.argv.slice(2);
const layout = LAYOUTS[platform];
if (!layout) throw new Error(`Name a platform: ${Object.keys(LAYOUTS).join(' or ')}`);

const root = path.join(path.dirname(fileURLToPath(import.meta.url)), '..');
const output = path.join(root, 'dist', platform);
const sourceMaps = path.join(root, 'dist/source-maps');

// Pictures that were removed from the app would otherwise stay in the host.
rmSync(output, { recursive: true, force: true });
mkdirSync(sourceMaps, { recursive: true });
const bundle = path.join(output, layout.bundle);
await bundleCommand.func(
  [],
  { root, reactNativePath: path.join(root, 'node_modules/react-native'), platforms: { android: {}, ios: {} } },
  {
    entryFile: 'index.js',
    platform,
    dev: false,
    bundleOutput: bundle,
    sourcemapOutput: path.join(sourceMaps, `${path.basename(layout.bundle)}.map`),
    assetsDest: path.join(output, layout.pictures),
  },
);
cpSync(path.join(root, 'src/assets/fonts'), path.join(output, layout.fonts), { recursive: true });
checkPictures(platform, readFileSync(bundle, 'utf8'), output);

const pictures = readdirSync(output, { recursive: true }).filter(file => /\.(png|jpe?g|gif|webp)$/.test(file));
console.log(`dist/${platform}: a script of ${statSync(bundle).size} bytes, ${pictures.length} pictures`);
