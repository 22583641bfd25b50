/*
 * Holds cover designs that need no people: a single icon, a crowd of icons, hills, tiles, bold
 * shapes or rings. Each style takes a cover and returns its drawing as SVG text, artwork first and
 * title last, so that the lettering stays on top. Positions are shares of the cover's width and
 * height. Choices come from the cover's own random source, so adding or reordering a random call
 * changes what later calls return.
 */
import { MARGIN, titled, type Style } from './cover-parts.ts';
import { drawIcon, iconFor } from './icons.ts';
import type { Face } from './lettering.ts';
import { circle, hills, rect, tiles } from './scenery.ts';

/**
 * Weighs the channels by how bright they look, green most: #1b1720 gives about 25 and is dark. The
 * colour needs all six digits. A short form such as #fff leaves blue as NaN, and the result is
 * then false.
 */
function isDarkColour(colour: string) {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map(at => parseInt(colour.slice(at, at + 2), 16));
  return red * 0.3 + green * 0.59 + blue * 0.11 < 128;
}

/** Covers made of one thing, a landscape or plain shapes. */
export const PLAIN_COVERS = {
  object: cover => {
    const { width, height, palette, random } = cover;
    // The random pick happens only if the title suggests no icon.
    const icon = iconFor(cover.title) ?? random.pick(['leaf', 'star', 'cup', 'house']);
    const plate = random.chance(0.5)
      ? circle(width / 2, height * 0.6, width * 0.36, palette.deep)
      : rect(width * 0.14, height * 0.39, width * 0.72, height * 0.5, palette.deep, `rx="${width * 0.36}"`);
    const faces: Face[] = isDarkColour(palette.ground) ? ['heavy', 'serif'] : ['hand', 'serif', 'heavy'];
    // The plate has the deep colour, so the icon gets the ground colour in its place; otherwise
    // its deep parts would vanish into the plate.
    return (
      plate +
      drawIcon(icon, { ...palette, deep: palette.ground }, width / 2, height * 0.61, width * 0.5, random.int(-8, 8)) +
      titled(cover, random.pick(faces), MARGIN + 8, height * 0.3, 'center', palette.ink, 96)
    );
  },
  parade: cover => {
    const { width, height, palette, random } = cover;
    const icon = iconFor(cover.title) ?? 'cup';
    const size = width / 3.4;
    // Four rows of three. Number 7 alone keeps the full palette: it is in row 2 and column 1, at
    // half the width and 0.73 of the height.
    const crowd = Array.from({ length: 12 }, (_, index) => {
      const row = Math.floor(index / 3);
      const tint = index === 7 ? palette : { ...palette, main: palette.deep, accent: palette.ground, deep: palette.ground };
      return drawIcon(
        icon,
        tint,
        width * 0.17 + (index % 3) * width * 0.33,
        height * 0.4 + row * height * 0.165,
        size * 0.84,
        random.int(-10, 10),
      );
    });
    return crowd.join('') + titled(cover, 'hand', MARGIN, height * 0.27, 'left', palette.ink, 92);
  },
  landscape: cover =>
    hills(cover, 0.54) +
    titled(cover, 'serif', MARGIN + 10, cover.height * 0.32, cover.random.pick(['left', 'center']), cover.palette.ink, 88),
  blocks: cover => {
    const { width, height } = cover;
    const columns = cover.random.pick([3, 4]);
    const rows = columns;
    // Tiles are square and rows equal columns, so the block is as high as the cover is wide. On a
    // cover of 600 by 900, top is 300 with either 3 or 4 columns.
    const top = height - (width / columns) * rows;
    return tiles(cover, columns, rows, top) + titled(cover, 'heavy', MARGIN - 8, top - MARGIN, 'left', cover.palette.ink, 86);
  },
  poster: cover => {
    const { width, height, palette, random } = cover;
    const low = height * 0.56;
    // Bars lie 52 apart and lose 12% of the width each time, down to 28% for the seventh.
    const stripes = Array.from({ length: 7 }, (_, index) =>
      rect(0, low + index * 52, width * (1 - index * 0.12), 30, index % 2 ? palette.accent : palette.main),
    );
    // Each step begins 8.5% of the height above the one to its left. The rectangles are a full
    // cover high and run past the bottom edge, so no gap shows below.
    const stairs = Array.from({ length: 5 }, (_, index) =>
      rect(width * 0.2 * index, height * (0.92 - index * 0.085), width * 0.2, height, index % 2 ? palette.accent : palette.main),
    );
    // All five designs are built before one is picked, which is harmless as none of them uses
    // random numbers.
    const big = random.pick([
      circle(width * 0.95, height * 0.72, width * 0.62, palette.main) + circle(width * 0.95, height * 0.72, width * 0.3, palette.accent),
      rect(0, low, width, height - low, palette.main) + circle(width * 0.3, low, width * 0.2, palette.accent),
      stripes.join(''),
      stairs.join('') + circle(width * 0.7, height * 0.46, width * 0.08, palette.ink),
      `<path d="M0 ${height}V${low}L${width} ${height * 0.46}V${height}z" fill="${palette.main}"/><path d="M0 ${height}V${height * 0.74}L${width} ${height * 0.9}V${height}z" fill="${palette.accent}"/>`,
    ]);
    return big + rect(MARGIN, MARGIN, 64, 8, palette.accent) + titled(cover, 'heavy', MARGIN + 26, height * 0.42, 'left', palette.ink, 96);
  },
  orbit: cover => {
    const { width, height, palette, random } = cover;
    const [x, y] = [width * 0.5, height * 0.62];
    const rings = Array.from(
      { length: 6 },
      (_, ring) =>
        `<circle cx="${x}" cy="${y}" r="${48 + ring * 40}" fill="none" stroke="${ring % 2 ? palette.accent : palette.main}" stroke-width="${ring % 3 ? 3 : 10}"/>`,
    );
    // Distances of 88, 128, 168 and 208 equal the radii of the second to fifth rings, so each
    // planet sits on its own ring at a random angle. Changes to the ring spacing must be made here
    // too.
    const planets = Array.from({ length: 4 }, (_, index) => {
      const angle = random.next() * Math.PI * 2;
      const far = 88 + index * 40;
      return circle(
        Math.round(x + Math.cos(angle) * far),
        Math.round(y + Math.sin(angle) * far),
        10 + random.int(0, 12),
        index % 2 ? palette.ink : palette.accent,
      );
    });
    // The planets cover the ring lines, and the centre of radius 34 fits inside the smallest ring
    // of 48.
    return (
      rings.join('') +
      planets.join('') +
      circle(x, y, 34, palette.accent) +
      titled(cover, 'heavy', MARGIN, height * 0.28, 'left', palette.ink, 84)
    );
  },
} satisfies Record<string, Style>;
