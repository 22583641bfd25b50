/*
 * Draws brush and ink scenes, nearly all with the title hung in columns at the right by
 * `hangTitle`. Scenes keep their subject towards the left, since the columns may take up to about
 * half of the width. Tests for a pale ground decide which colours act as ink and which as paper.
 * `hangTitle` returns its drawing together with the left edge of the columns, for designs that
 * must clear the space behind the lettering.
 */
import { blend, lightness } from '../colour.ts';
import { drawTitle, MARGIN, type Cover, type Design } from '../cover.ts';
import { drawGround, LIGHTS, type Light } from '../grounds.ts';
import { drawIcon } from '../icons.ts';
import { drawColumns, drawLine, setColumns } from '../lettering.ts';
import { drawPerson } from '../people/figure.ts';
import { circle, inTwoColours, line, path, rect } from '../shapes.ts';
import { drawBirds, drawBranch, drawBuilding, drawWalker } from '../silhouettes.ts';

/** Draws a vertical title at the right edge, with the author's seal and name below it. */
function hangTitle(
  cover: Cover,
  { largest = 104, share = 0.5, fill = cover.palette.ink, edge = { colour: cover.palette.ground, width: 12 } },
) {
  // `by` must not be empty, as its first character goes into the seal.
  const { title, subtitle, by, width, head, foot, palette } = cover;
  // Taking 74 off the height keeps the columns above the seal and the author's name, which sit at
  // the foot.
  const columns = setColumns(title, { width: width * share, height: foot - head - 74, largest });
  const right = width - MARGIN + 8;
  // Measured from the columns as set, not from the share allowed, so a short title leaves more
  // room for the picture. The subtitle hangs from this edge.
  const left = right - columns.width;
  // The seal is a square of 46 starting at right - 50, so its letter is centred at right - 27. The
  // letter turns dark on a light accent. The full name ends at right - 62, clear of the seal.
  return {
    left,
    drawing:
      drawColumns(columns, right, head, { face: 'brush', fill, edge }) +
      (subtitle
        ? drawColumns(setColumns(subtitle, { width: 60, height: foot - head - 90, largest: 27 }), left, head + 8, {
            face: 'serif',
            fill,
            opacity: 0.85,
          })
        : '') +
      rect(right - 50, foot - 50, 46, 46, palette.accent, 'rx="5"') +
      drawLine(by[0]!, right - 27, foot - 17, {
        face: 'serif',
        size: 30,
        fill: lightness(palette.accent) > 0.6 ? '#1c1a1a' : '#fff7e8',
        align: 'center',
      }) +
      drawLine(by, right - 62, foot - 20, { face: 'sans', size: 21, fill, align: 'right', opacity: 0.85 }),
  };
}

const paper = ({ palette, width, height }: Cover) => rect(0, 0, width, height, palette.ground);

/** Covers in ink, for martial arts stories. */
export const INK_DESIGNS = {
  ridge: cover => {
    const { width, height, palette, random } = cover;
    const { ground, main } = palette;
    const isPale = lightness(ground) > 0.5;
    // Five shades from full ink to bare paper, each mixing in more ground, so the hills fade like
    // diluted ink. On a dark ground that would not work, and the shades run from a darkened ground
    // up to `main` instead.
    const inks: Light = [main, blend(main, ground, 0.4), blend(main, ground, 0.72), blend(main, ground, 0.9), ground];
    return (
      drawGround(
        'mountains',
        isPale ? inks : [blend(ground, '#000000', 0.4), ground, palette.deep, blend(palette.deep, main, 0.3), main],
        cover,
      ) +
      circle(width * 0.26, height * 0.2, 74, palette.accent) +
      drawBirds(random, isPale ? main : ground, width * 0.3, height * 0.34, 60, 4) +
      drawWalker('swordsman', isPale ? '#14181a' : '#0a0c0e', width * 0.25, height * 0.93, 120) +
      hangTitle(cover, isPale ? {} : { fill: '#fff6e2', edge: { colour: blend(ground, '#000000', 0.3), width: 8 } }).drawing
    );
  },
  enso: cover => {
    const { width, height, palette, random, icon } = cover;
    const [x, y] = [width * 0.4, height * 0.7];
    // Four strokes make one brushed ring, each smaller, thinner, fainter and slightly shifted. The
    // dash is shorter than the circle, which leaves the ring open: the first has radius 186 and a
    // length of about 1169, of which 1100 is drawn. The gap of 500 is longer than the rest, so no
    // second dash begins.
    const ring = [0, 1, 2, 3].map(
      stroke =>
        `<circle cx="${x + stroke * 4}" cy="${y - stroke * 5}" r="${width * 0.31 - stroke * 7}" fill="none" stroke="${palette.main}" stroke-width="${20 - stroke * 5}" stroke-dasharray="${1100 - stroke * 70} 500" stroke-linecap="round" opacity="${0.95 - stroke * 0.22}"/>`,
    );
    return (
      paper(cover) +
      ring.join('') +
      drawIcon(icon ?? random.pick(['sword', 'cup', 'moon', 'leaf']), { ...palette, deep: palette.accent }, x, y, width * 0.34, -8) +
      hangTitle(cover, { share: 0.55 }).drawing
    );
  },
  bamboo: cover => {
    const { width, height, palette, random } = cover;
    // Stalks step to the right and grow stronger, from opacity 0.22 to 0.87, which gives depth.
    const stalks = Array.from({ length: 6 }, (_, index) => {
      const [x, wide] = [width * (0.03 + index * 0.1) + random.int(-10, 10), 14 + random.int(0, 18)];
      const joints = Array.from({ length: 9 }, (_unused, joint) =>
        rect(x, joint * 118 - random.int(0, 40), wide, 110, palette.main, `rx="4" opacity="${(0.22 + index * 0.13).toFixed(2)}"`),
      );
      const leaves = Array.from({ length: 5 }, () =>
        path(`M${x} ${random.int(0, height)}q50-18 96 22-60 14-96-22z`, palette.main, 'opacity=".8"'),
      );
      return joints.join('') + leaves.join('');
    });
    // The title is set before the picture is put together because its left edge is needed. Stalks
    // and leaves can reach under the columns, so a strip of ground from 18 left of them to the
    // edge is painted over the bamboo, and the lettering goes on top.
    const { left, drawing } = hangTitle(cover, { share: 0.5 });
    return (
      paper(cover) +
      circle(width * 0.28, height * 0.4, width * 0.24, palette.accent) +
      stalks.join('') +
      rect(left - 18, 0, width - left + 18, height, palette.ground) +
      drawing
    );
  },
  // The branch starts 20 outside the left edge, and the pagoda's base lies at 1.02 of the height,
  // so neither shows where it ends.
  plum: cover => {
    const { width, height, palette, random } = cover;
    return (
      paper(cover) +
      circle(width * 0.34, height * 0.3, 150, palette.deep) +
      drawBranch(random, palette.main, palette.accent, '#f3c76a', -20, height * 0.34, 500, false) +
      drawBuilding('pagoda', palette.main, palette.accent, width * 0.26, height * 1.02, 210) +
      hangTitle(cover, { share: 0.5 }).drawing
    );
  },
  master: cover => {
    const { width, height, palette, cast, random } = cover;
    const isPale = lightness(palette.ground) > 0.5;
    // Background, figure and title all use this one pair. On a dark ground the palette's `main`
    // takes the part of the paper, and a darkened ground that of the ink.
    const [dark, light] = isPale ? [palette.ink, palette.ground] : [blend(palette.ground, '#000000', 0.3), palette.main];
    return (
      rect(0, 0, width, height, light) +
      circle(width * 0.36, height * 0.42, width * 0.4, palette.accent) +
      inTwoColours(
        drawPerson({ ...cast[0], dress: 'robe' }, { x: width * 0.33, y: height * 0.46, scale: 1.9, lean: random.int(-8, 4) }),
        dark,
        light,
      ) +
      hangTitle(cover, { share: 0.42, fill: dark, edge: { colour: light, width: 14 } }).drawing
    );
  },
  stroke: cover => {
    const { width, height, palette, random } = cover;
    const y = height * random.pick([0.3, 0.42]);
    // Six overlapping lines imitate the hairs of one brush. Each starts 14 further in and stops 26
    // earlier, while width falls from 42 to 22 and opacity from 0.95 to 0.45, so the stroke frays
    // at its ends.
    const sweep = [0, 1, 2, 3, 4, 5].map(index =>
      line(
        `M${-40 + index * 14} ${y + 170 + index * 17}Q${width * 0.45} ${y - 80 + index * 26} ${width + 60 - index * 26} ${y + 30 + index * 24}`,
        palette.accent,
        42 - index * 4,
        `opacity="${0.95 - index * 0.1}"`,
      ),
    );
    return (
      paper(cover) +
      sweep.join('') +
      drawWalker('swordsman', palette.main, width * 0.74, height * 0.94, 190, true) +
      drawTitle(cover, { face: 'brush', anchor: 'middle', bottom: height * 0.66, largest: 176, isPoster: true })
    );
  },
  moonlit: cover => {
    const { width, height, random } = cover;
    // The hill is painted after the building and starts slightly higher, at 0.76 against 0.78 of
    // the height, so it hides the building's base. Its two curves are 300 wide each and fit only a
    // cover of 600.
    const light = LIGHTS[random.pick(['night', 'fog', 'ember', 'teal'] as const)];
    return (
      drawGround('sky', light, cover) +
      circle(width * 0.36, height * 0.32, 160, light[4]) +
      drawBuilding(random.pick(['pagoda', 'gate']), light[0], light[3], width * 0.36, height * 0.78, 290) +
      path(`M0 ${height * 0.76}q150-40 300 6t300-12V${height}H0z`, light[0]) +
      drawBirds(random, light[0], width * 0.3, height * 0.2, 60, 4) +
      hangTitle(cover, { share: 0.42, fill: '#fff6e2', edge: { colour: light[0], width: 12 } }).drawing
    );
  },
} satisfies Record<string, Design>;
