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

/** Besides a module's own text, all that decides what becomes of it, and the kind of build: the packages and this file. */
const toolchain = hash(
  ...[path.join(import.meta.dirname, '../package-lock.json'), import.meta.filename, COMPILER].map(file => readFileSync(file, 'utf8')),
);

/**
 * The React Compiler takes most of the time of a start: it works in several threads, and what it has made of a module is
 * kept until the module changes.
 */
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
      // Never compiled so far.
    }
    const result = await Promise.resolve(compile.call(this, code, id, ...rest)).catch(error => {
      // A mistake in the module: where it is says more than the parser's stack.
      throw error.loc ? Object.assign(error, { stack: '', cause: undefined }) : error;
    });
    // Another process may read it meanwhile.
    const draft = `${file}.${process.pid}`;
    writeFileSync(draft, JSON.stringify({ key, result }));
    renameSync(draft, file);
    return result;
  };
  return plugin;
}
