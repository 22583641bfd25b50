/**
 * Makes the app's two fonts: one for icon glyphs, and a medium italic with only the digits, for ranking numbers. Phones
 * know the fonts by their file names.
 */
import { copyFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { Font, Glyph, Path } from 'opentype.js';
import { adultsOnlyPath } from '../assets/pictures/badges';
import { readFont } from '../assets/pictures/pen';

const EM = 1000;
const folder = path.join(__dirname, '../src/assets/fonts');
const load = createRequire(__filename);
const save = (name: string, font: Font) => writeFileSync(path.join(folder, `${name}.otf`), Buffer.from(font.toArrayBuffer()));

/** Glyphs are as high as Korean syllables, so that they align with a title. */
const GLYPH = { size: 840, top: 790 };

/** Converts an SVG path to a glyph, whose y axis points up from the baseline. */
function outline(svgPath: string): Path {
  const drawn = Path.fromSVG(svgPath, { flipY: false });
  for (const point of drawn.commands) {
    for (const key of ['y', 'y1', 'y2'] as const) if (key in point) point[key] = GLYPH.top - point[key]!;
  }
  return drawn;
}

const notdef = new Glyph({ name: '.notdef', advanceWidth: EM / 2, path: new Path() });

save(
  'icomoon',
  new Font({
    familyName: 'icomoon',
    styleName: 'Regular',
    createdTimestamp: 1,
    unitsPerEm: EM,
    ascender: 850,
    descender: -150,
    glyphs: [
      notdef,
      new Glyph({
        name: 'adults-only',
        unicode: 0xe900,
        advanceWidth: GLYPH.size,
        path: outline(adultsOnlyPath({ width: GLYPH.size, height: GLYPH.size })),
      }),
    ],
  }),
);

const roboto = readFont(load.resolve('@fontsource/roboto/files/roboto-latin-500-italic.woff'));
save(
  'Roboto-MediumItalic',
  new Font({
    familyName: 'Roboto',
    styleName: 'Medium Italic',
    createdTimestamp: 1,
    unitsPerEm: roboto.unitsPerEm,
    ascender: roboto.ascender,
    descender: roboto.descender,
    glyphs: [notdef, ...[...'0123456789'].map(digit => Object.assign(roboto.charToGlyph(digit), { name: `digit${digit}` }))],
  }),
);
copyFileSync(load.resolve('@fontsource/roboto/LICENSE'), path.join(folder, 'Roboto-LICENSE.txt'));
