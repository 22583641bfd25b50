// Checks the imports in src/: a layer may import only itself and those listed before it, and never the stand-ins.
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const LAYERS = [
  'base',
  'hooks',
  'bridges',
  'addresses',
  'api',
  'store',
  'analytics',
  'models',
  'context',
  'ui',
  'links',
  'cart',
  'purchase',
  'web-view',
  'screens',
  'app',
];

/** Plain tables that any layer may import. */
const TABLES = ['#/ui/theme/colours'];

const files = execFileSync('git', ['ls-files', '-co', '--exclude-standard', 'src'], { encoding: 'utf8' })
  .split('\n')
  .filter(file => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file) && existsSync(file));

const faults = files.flatMap(file => {
  const own = LAYERS.indexOf(file.split('/')[1]);
  const imports = readFileSync(file, 'utf8').matchAll(
    /(?:from|import)\s*\(?'(#\/([\w-]+)[^']*|#host[^']*|[^']*\/(?:host|store-server)\/[^']*)'/g,
  );
  return [...imports]
    .filter(([, target]) => !TABLES.includes(target))
    .filter(([, , layer]) => !layer || LAYERS.indexOf(layer) > own)
    .map(([, target]) => `${file} imports ${target}`);
});

if (faults.length) {
  console.error(
    `Forbidden imports: a layer may import only itself and the layers before it (${LAYERS.join(', ')}), and never the stand-ins.\n${faults.join('\n')}`,
  );
  process.exit(1);
}
