// The React Compiler silently skips functions that it can't compile. This fails a build, unless the function starts
// with a comment that says why, and 'use no memo'. In development it prints a warning.
const { readFileSync } = require('node:fs');
const compiler = require('babel-plugin-react-compiler').default;

const isBuild = (process.env.BABEL_ENV ?? process.env.NODE_ENV) === 'production';

function report(file, { data, detail, fnLoc, kind }) {
  if (kind !== 'CompileError' && kind !== 'PipelineError') return;
  const lines = readFileSync(file, 'utf8')
    .split('\n')
    .slice(fnLoc.start.line - 1, fnLoc.end.line);
  if (/\/\/ .+\n\s*'use no memo'/.test(lines.join('\n'))) return;
  const { line } = (detail?.primaryLocation() ?? fnLoc).start;
  const message = `${file}:${line}: the React Compiler skips this function: ${detail?.reason ?? data}`;
  if (isBuild) throw new Error(message);
  console.warn(message);
}

module.exports = (...args) => ({
  ...compiler(...args),
  pre() {
    this.opts = { logger: { logEvent: report } };
  },
});
