import path from 'node:path';
import { unstable_buildBundleWithConfig as build } from '@react-native/community-cli-plugin';
import { loadConfig } from 'metro-config';
import output from 'metro/private/shared/output/bundle';
import pickFile from 'react-native-reanimated/jest/resolver.js';

/**
 * Compiles files once for both platforms, to save time. The platform is read at run time. The tests build both platforms at
 * once: one build compiles the first file that waits, the other the last, and the cache saves them from compiling it twice.
 */
const outputOf = (platform, { maxWorkers }) => ({
  ...output,
  build(server, ...rest) {
    const bundler = server.getBundler().getBundler();
    const compile = bundler.transformFile.bind(bundler);
    const waiting = [];
    let running = 0;
    async function compileWaiting() {
      running += 1;
      while (waiting.length > 0) await (platform === 'ios' ? waiting.pop() : waiting.shift())();
      running -= 1;
    }
    bundler.transformFile = (file, options, ...more) =>
      new Promise((resolve, reject) => {
        const shared = options.type === 'asset' ? options : { ...options, inlinePlatform: false, platform: null };
        waiting.push(() => compile(file, shared, ...more).then(resolve, reject));
        // The other build needs the rest of the processor.
        if (running < maxWorkers / 2) void compileWaiting();
      });
    return output.build(server, ...rest);
  },
});

/** @typedef {{ folder: string, bundle: string }} Build */

/**
 * Writes the development bundle and its pictures as the host gets them. Animations run without native code, as in their
 * package's tests.
 *
 * @returns {Promise<Build>}
 */
export async function buildForPhone(platform) {
  const folder = path.resolve('.cache/phone', platform);
  const bundle = path.join(folder, 'main.jsbundle');
  const config = await loadConfig({ config: path.resolve('metro.config.js') });
  const { resolveRequest } = config.resolver;
  /** What needs native code that is missing here. */
  const ours = { 'react-native-worklets': 'worklets.js', './scrollTo': 'scroll-to.js', './updateProps': 'update-props.js' };
  const resolver = {
    ...config.resolver,
    resolveRequest: (context, name, platform) =>
      pickFile(name in ours ? path.resolve('host/smoke', ours[name]) : name, {
        basedir: path.dirname(context.originModulePath),
        extensions: ['native.js', 'js'],
        defaultResolver: (file, { extensions }) =>
          resolveRequest({ ...context, preferNativePlatform: extensions.includes('native.js') }, file, platform),
      }),
  };
  await build(
    { entryFile: 'index.js', platform, dev: true, bundleOutput: bundle, assetsDest: folder, unstableTransformProfile: 'hermes-stable' },
    { ...config, resolver, reporter: { update() {} } },
    outputOf(platform, config),
  );
  return { folder, bundle };
}
