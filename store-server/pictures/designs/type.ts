/*
 * Builds SVG markup for covers led by large lettering and plain geometry: tiles, steps, rings,
 * contour lines, bars. Most start from a flat fill, add one motif and finish with the title, whose
 * lower limit is matched to where the motif begins. Where a motif could run up behind the
 * lettering, a rect in the ground colour is painted between them to clear the space.
 */
import { blend, inkOn, lightness } from '../colour.ts';
import { drawTitle, fillAll, MARGIN, type Cover, type Design } from '../cover.ts';
import { drawGround, LIGHTS } from '../grounds.ts';
import { drawIcon } from '../icons.ts';
import { drawLine, widthOf } from '../lettering.ts';
import { circle, line, path, rect } from '../shapes.ts';
import { anyIcon } from './books.ts';

/** Quarter circles, discs and bars on a grid. */
function tiles({ width, palette, random }: Cover, columns: number, rows: number, top: number) {
  const size = width / columns;
  const fills = [palette.main, palette.accent, palette.deep, palette.ink];
  // Colours and turn are drawn before the shape, even for shapes that don't use them, so each tile
  // asks random for the same things whichever shape comes out.
  const tile = (column: number, row: number) => {
    const [x, y] = [column * size, top + row * size];
    const [fill, other] = random.some(fills, 2) as [string, string];
    // Quarter turns about the tile's own centre, so a turned shape still fills exactly its own
    // square.
    const turn = `transform="rotate(${random.int(0, 3) * 90} ${x + size / 2} ${y + size / 2})"`;
    // The shapes are held as functions and only the picked one is called, by the parentheses at
    // the end; the other five build no markup.
    return random.pick([
      () => path(`M${x} ${y}h${size}a${size} ${size} 0 0 1 ${-size} ${size}z`, fill, turn),
      () => rect(x, y, size, size, fill) + circle(x + size / 2, y + size / 2, size * 0.3, other),
      () => path(`M${x} ${y}h${size}L${x} ${y + size}z`, fill, turn),
      () => `<g ${turn}>${[0, 1, 2].map(bar => rect(x, y + (bar * size) / 3, size, size / 6, fill)).join('')}</g>`,
      () => circle(x + size / 2, y + size / 2, size / 2, fill),
      () => path(`M${x} ${y + size / 2}a${size / 2} ${size / 2} 0 0 1 ${size} 0z`, fill, turn),
    ])();
  };
  // Fills row by row: with 3 columns, index 4 is column 1 of row 1.
  return Array.from({ length: columns * rows }, (_, index) => tile(index % columns, Math.floor(index / columns))).join('');
}

/** Bold covers, for non-fiction. */
export const TYPE_DESIGNS = {
  poster: cover => {
    const { height, palette, width, random } = cover;
    // The disc is centred on the upper edge of the band, so half of it stands above, and the title
    // stops at 0.74 to leave room for it.
    return (
      fillAll(cover, palette.ground) +
      rect(0, height * 0.84, width, height * 0.16, palette.main) +
      circle(width * random.pick([0.2, 0.8]), height * 0.84, 70, palette.accent) +
      drawTitle(cover, { face: 'black', isPoster: true, largest: 260, left: 30, right: width - 30, bottom: height * 0.74, lead: 1.04 })
    );
  },
  blocks: cover => {
    const { width, height } = cover;
    const columns = cover.random.pick([3, 4]);
    // The grid has as many rows as columns, so it is a square as wide as the cover and rests on
    // the bottom edge. A cover of 600 by 900 gives a top of 300 with either 3 or 4 columns, and
    // the title ends at 290.
    const top = height - (width / columns) * columns;
    return (
      fillAll(cover, cover.palette.ground) +
      tiles(cover, columns, columns, top) +
      drawTitle(cover, { face: 'heavy', bottom: top - 10, largest: 90 })
    );
  },
  steps: cover => {
    const { width, height, palette } = cover;
    // Six steps whose tops rise from 0.94 to 0.515 of the height. Each is a full cover height tall
    // and simply runs off the bottom, and the extra unit of width overlaps the next step so no
    // seam shows. The last takes the accent; the others alternate between a blend and the main
    // colour.
    const stairs = Array.from({ length: 6 }, (_, index) =>
      rect(
        (width / 6) * index,
        height * (0.94 - index * 0.085),
        width / 6 + 1,
        height,
        index === 5 ? palette.accent : index % 2 ? palette.main : blend(palette.main, palette.deep, 0.4),
      ),
    );
    return (
      fillAll(cover, palette.ground) +
      stairs.join('') +
      line(
        `M${width * 0.08} ${height * 0.86}L${width * 0.84} ${height * 0.44}M${width * 0.72} ${height * 0.44}H${width * 0.85}V${height * 0.525}`,
        palette.ink,
        10,
      ) +
      drawTitle(cover, { face: 'black', bottom: height * 0.42, tracking: -0.03 })
    );
  },
  marker: cover => {
    const { height, palette } = cover;
    const ink = '#17171a';
    // Highlighter colours for drawTitle. A colour with a lightness above 0.6 is used as it is; a
    // darker one is mixed with white at 0.65, so the dark ink stays readable over it.
    const marks = [palette.accent, palette.deep].map(colour => blend(colour, '#ffffff', lightness(colour) > 0.6 ? 0 : 0.65));
    return (
      fillAll(cover, '#fdfcf7') +
      line(`M${MARGIN} ${height * 0.9}q60-40 120 0t120 0 120 0 120 0`, palette.main, 12) +
      drawTitle(cover, { face: 'black', fill: ink, bottom: height * 0.78, largest: 104, tracking: -0.04, lead: 1.3, marks })
    );
  },
  numeral: cover => {
    const { width, height, foot, palette, title, random } = cover;
    // The first run of digits in the title becomes the giant sign, so "7 habits in 30 days" gives
    // 7. A title without digits gets a random symbol instead.
    const sign = /\d+/.exec(title)?.[0] ?? random.pick(['?', '!', '%', '&', '+']);
    // Takes the smaller of two fits, so the sign overflows neither the margins nor the room
    // between 0.4 of the height and the foot. A long number is limited by its width, a single
    // digit more likely by the height.
    const size = Math.min((width - MARGIN * 2) / widthOf(sign, 'black'), (foot - height * 0.4) / 0.74);
    return (
      fillAll(cover, palette.ground) +
      rect(0, foot, width, height - foot, palette.accent) +
      drawLine(sign, width * 0.5, foot - 4, { face: 'black', size, fill: palette.main, align: 'center' }) +
      drawTitle(cover, { face: 'sans', bottom: height * 0.38, largest: 70, fill: palette.ink })
    );
  },
  rings: cover => {
    const { width, height, palette, random } = cover;
    const [x, y] = [width * random.pick([0, 0.5, 1]), height * 0.74];
    // Largest first, from radius 400 down to 48, because each disc covers the middle of the one
    // before; in the other order only the biggest would show. Discs 3 and 7 use the ground colour
    // and read as gaps.
    const rings = Array.from({ length: 9 }, (_, index) =>
      circle(x, y, 400 - index * 44, [palette.main, palette.accent, palette.deep, palette.ground][index % 4]!),
    );
    return (
      fillAll(cover, palette.ground) +
      rings.join('') +
      rect(0, 0, width, height * 0.34, palette.ground) +
      drawTitle(cover, { face: 'heavy', bottom: height * 0.34, largest: 86 })
    );
  },
  specimen: cover => {
    const { width, height, palette, random } = cover;
    // Chosen once and passed on to the fill, the icon's ground and inkOn, so the title ink suits
    // whichever paper comes up.
    const paper = random.pick(['#f7f5ef', '#ffffff', palette.ground]);
    return (
      fillAll(cover, paper) +
      drawIcon(anyIcon(cover), { ...palette, ground: paper }, width * 0.5, height * 0.64, 380) +
      rect(0, 0, 22, height, palette.accent) +
      drawTitle(cover, { face: random.pick(['serif', 'sans']), fill: inkOn(paper, palette), left: 58, bottom: height * 0.4, largest: 74 })
    );
  },
  contours: cover => {
    const { width, height, palette, random } = cover;
    const [x, y] = [width * (0.3 + random.next() * 0.4), height * 0.66];
    const loops = Array.from({ length: 13 }, (_, index) => {
      const size = 28 + index * 34;
      // Radius at a given angle, between 0.7 and 1.3 of size. Sine of twice and cosine of three
      // times the angle both repeat after a full turn, so the outline meets itself. Adding index *
      // 0.2 shifts the lobes a little from loop to loop. Each call takes a fresh random value, and
      // x and y call it separately.
      const wobble = (at: number) => size * (1 + 0.2 * Math.sin(at * 2 + index * 0.2) + 0.1 * Math.cos(at * 3 + random.next() * 0.2));
      const points = Array.from(
        { length: 12 },
        (_unused, step) =>
          [
            x + Math.cos((step * Math.PI) / 6) * wobble((step * Math.PI) / 6),
            y + Math.sin((step * Math.PI) / 6) * wobble((step * Math.PI) / 6) * 0.8,
          ] as const,
      );
      const middle = (a: readonly [number, number], b: readonly [number, number]) =>
        `${Math.round((a[0] + b[0]) / 2)} ${Math.round((a[1] + b[1]) / 2)}`;
      // The points act as control points and the midpoints between them as curve ends, so
      // neighbouring curves share a tangent and the loop has no corners. The path starts at the
      // midpoint of points 11 and 0, which is also where the last curve ends. Loops 0, 4, 8 and 12
      // are the thick accent ones.
      return line(
        `M${middle(points[11]!, points[0]!)}${points.map((point, step) => `Q${Math.round(point[0])} ${Math.round(point[1])} ${middle(point, points[(step + 1) % 12]!)}`).join('')}`,
        index % 4 ? palette.main : palette.accent,
        index % 4 ? 2.5 : 6,
      );
    });
    // The marker's tip is exactly on the centre of the loops. The rect then wipes the loops from
    // the top third before the title is set there.
    return (
      fillAll(cover, palette.ground) +
      loops.join('') +
      path(`M${x} ${y}l-16-40a18 18 0 1 1 32 0z`, palette.ink) +
      rect(0, 0, width, height * 0.33, palette.ground) +
      drawTitle(cover, { face: 'sans', bottom: height * 0.33, largest: 72 })
    );
  },
  orbit: cover => {
    const { width, height, random } = cover;
    const light = LIGHTS[random.pick(['night', 'violet', 'teal', 'ember'] as const)];
    const [x, y] = [width * 0.5, height * 0.66];
    const rings = Array.from(
      { length: 5 },
      (_, ring) =>
        `<ellipse cx="${x}" cy="${y}" rx="${110 + ring * 56}" ry="${40 + ring * 24}" fill="none" stroke="${light[4]}" stroke-opacity=".7" stroke-width="${ring % 2 ? 1.5 : 3}" transform="rotate(-16 ${x} ${y})"/>`,
    );
    // The planets use the radii of the first four rings, 110 + 56 and 40 + 24 per step, so a
    // change to the rings must be repeated here. The colour list has exactly four entries, one for
    // each.
    const planets = Array.from({ length: 4 }, (_, index) =>
      circle(
        x + (110 + index * 56) * Math.cos(index * 2.2 + 1) * 0.98,
        y + (40 + index * 24) * Math.sin(index * 2.2 + 1) - 10,
        12 + random.int(0, 16),
        [light[4], '#ffb35c', '#ff6f59', light[3]][index]!,
      ),
    );
    // The sun is painted over the rings: the innermost is only 40 high from its centre against the
    // sun's radius of 66, so part of it disappears behind. The planets follow and stay whole.
    return (
      drawGround('space', light, cover) +
      rings.join('') +
      circle(x, y, 66, '#ffd27a') +
      circle(x + 12, y + 8, 54, '#ffb24d') +
      planets.join('') +
      drawTitle(cover, { face: random.pick(['black', 'thin']), fill: '#ffffff', bottom: height * 0.42, largest: 92 })
    );
  },
  swatch: cover => {
    const { width, height, palette, random } = cover;
    const light = LIGHTS[random.pick(['sand', 'fog', 'noon', 'grey', 'sea'] as const)];
    const top = height * 0.44;
    // The landscape sits in a nested svg with its own size, which clips it to the lower part. It
    // is drawn for that reduced height, 560 on a cover 1000 high, so the whole scene fits instead
    // of being cut.
    return (
      fillAll(cover, palette.main) +
      `<svg y="${top}" width="${width}" height="${height - top}" viewBox="0 0 ${width} ${height - top}">${drawGround(random.pick(['dunes', 'mountains', 'smoke', 'window', 'sea'] as const), light, { width, height: height - top, random })}</svg>` +
      drawTitle(cover, { face: 'black', fill: inkOn(palette.main, palette), bottom: top - 14, tracking: -0.03, largest: 88 })
    );
  },
  chart: cover => {
    const { height, palette, random } = cover;
    const bars = Array.from({ length: 9 }, (_, index) => {
      // The absolute value keeps each bar between 0.1 and 0.42 of the height, so even the tallest
      // stops at 0.58 from the top, below the title's limit of 0.52.
      const high = height * (0.1 + 0.32 * Math.abs(Math.sin(index * 1.3 + random.next())));
      return rect(34 + index * 60, height - high, 44, high, index === 6 ? palette.accent : palette.main, 'rx="22"');
    });
    return (
      fillAll(cover, palette.ground) +
      bars.join('') +
      drawTitle(cover, { face: 'heavy', bottom: height * 0.52, isPoster: true, largest: 150 })
    );
  },
} satisfies Record<string, Design>;
