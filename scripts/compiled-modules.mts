import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import path from 'node:path';
import babel from '@rolldown/plugin-babel';
import type { Plugin } from 'vite';

const hash = (...parts: string[]) => createHash('sha1').update(parts.join('\0')).digest('hex');

const COMPILER = path.join(import.meta.dirname, 'react-compiler.cjs');

/** Without hooks and worklets there is nothing to compile. */
const COMPILED = /\buse[A-Z]|worklet|reanimated|gesture-handler/;

/** Hash of all that affects a compiled module, besides its text and the kind of build. */
const toolchain = hash(
  ...[path.join(import.meta.dirname, '../package-lock.json'), import.meta.filename, COMPILER].map(file => readFileSync(file, 'utf8')),
);

/** Runs the React Compiler in several threads and caches its result for each module, since it takes most of the start time. */
export async function compiledModules(cacheDir: string) {
  const folder = path.join(cacheDir, 'compiled');
  const plugin = await babel({
    include: /\/(src|host|bench)\/.*\.tsx?$/,
    plugins: [COMPILER, 'react-native-worklets/plugin'],
    parallel: Math.max(1, availableParallelism() - 1),
  });
  const transform = plugin.transform as Extract<Plugin['transform'], { handler: unknown }>;
  const compile = transform.handler;
  mkdirSync(folder, { recursive: true });

  transform.handler = async function (code, id, ...rest) {
    if (id.endsWith('.ts') && !COMPILED.test(code)) return null;
    const build = `${process.env.NODE_ENV} ${process.env.BABEL_ENV}`;
    const file = path.join(folder, hash(id, build));
    const key = hash(toolchain, code);
    try {
      const kept = JSON.parse(readFileSync(file, 'utf8'));
      if (kept.key === key) return kept.result;
    } catch {
      // The module has no cached result yet.
    }
    const result = await Promise.resolve(compile.call(this, code, id, ...rest)).catch(error => {
      // The place of a mistake in the module says more than the parser's stack.
      throw error.loc ? Object.assign(error, { stack: '', cause: undefined }) : error;
    });
    // Another process may read the cache file, so it is renamed once it is complete.
    const draft = `${file}.${process.pid}`;
    writeFileSync(draft, JSON.stringify({ key, result }));
    renameSync(draft, file);
    return result;
  };
  return plugin;
}
