/*
 * Each design here turns a `Cover` into SVG markup by joining strings, and later strings paint
 * over earlier ones, so the title comes last. Vertical positions are shares of the height, because
 * covers differ in proportion, while the title gets limits that keep it off the main picture or
 * inside its panel. Random picks come from the cover's own source and depend on the order of
 * evaluation, so moving a pick changes existing covers.
 */
import { blend, inkOn, lightness, nightOf } from '../colour.ts';
import { drawTitle, fillAll, MARGIN, type Cover, type Design } from '../cover.ts';
import { drawGround, LIGHTS } from '../grounds.ts';
import { drawIcon, ICONS } from '../icons.ts';
import { drawPerson } from '../people/figure.ts';
import { circle, group, inTwoColours, oval, path, rect } from '../shapes.ts';
import { drawBirds, drawBranch, drawTree, drawWalker } from '../silhouettes.ts';

/**
 * The work's own icon wins. A random draw is used up only when there is none, so call this once
 * per cover and keep the result if the icon is needed again.
 */
const iconOf = ({ icon, random }: Cover) => icon ?? random.pick(['leaf', 'star', 'cup', 'chair', 'moon', 'book', 'window']);

/** Quiet covers, for novels, essays and poems. */
export const BOOK_DESIGNS = {
  sunlight: cover => {
    const { height, random } = cover;
    const light = LIGHTS[random.pick(['sand', 'rose', 'fog', 'teal', 'dawn', 'noon'] as const)];
    // Title colour follows the third shade of the light: above 0.62 the lettering takes the first
    // shade, otherwise it is white.
    const fill = lightness(light[2]) > 0.62 ? light[0] : '#ffffff';
    return (
      drawGround('window', light, cover) +
      drawTitle(cover, { face: random.pick(['book', 'thin']), fill, largest: 62, bottom: height * 0.4 })
    );
  },
  plate: cover => {
    const { width, height, palette, random } = cover;
    // At height 900 the picture ends at 477 and the title starts at 511. The nested svg crops the
    // scene to its frame, and the scene gets the frame's size instead of the cover's, so that it
    // is composed for the smaller area.
    const top = height * 0.53;
    return (
      fillAll(cover, palette.ground) +
      `<svg x="${MARGIN}" y="${MARGIN}" width="${width - MARGIN * 2}" height="${top - MARGIN}" viewBox="0 0 ${width - MARGIN * 2} ${top - MARGIN}">${drawGround(random.pick(['sea', 'mountains', 'sky', 'dunes', 'forest', 'paint'] as const), LIGHTS[random.pick(['dawn', 'sea', 'noon', 'fog', 'rose', 'dusk', 'forest', 'sand'] as const)], { width: width - MARGIN * 2, height: top - MARGIN, random })}</svg>` +
      drawTitle(cover, { face: random.pick(['serif', 'book']), top: top + 34, align: random.pick(['left', 'center']), largest: 72 })
    );
  },
  wide: cover => {
    const { width, height, palette, random } = cover;
    // Figure and disc mirror each other: with 0.24 the figure stands at 144 and the disc at 456.
    // The hill's edge runs between 0.8 of the height at the sides and 0.77 in the middle, so a
    // base at 0.79 lies below the line at all three places and the figure doesn't float.
    const far = random.pick([0.24, 0.5, 0.76]);
    return (
      fillAll(cover, palette.deep) +
      path(`M0 ${height * 0.8}Q${width / 2} ${height * 0.74} ${width} ${height * 0.8}V${height}H0z`, palette.main) +
      drawWalker(random.pick(['seated', 'coat', 'dress', 'child']), inkOn(palette.deep, palette), width * far, height * 0.79, 92) +
      circle(width * (1 - far), height * 0.5, 58, palette.accent) +
      drawTitle(cover, { face: 'book', fill: inkOn(palette.deep, palette), bottom: height * 0.42, largest: 60 })
    );
  },
  giant: cover => {
    const { width, height, palette, random } = cover;
    return (
      fillAll(cover, palette.ground) +
      drawIcon(iconOf(cover), palette, width * random.pick([0.2, 0.78]), height * 0.72, width * 1.15, random.int(-25, 25)) +
      drawTitle(cover, { face: 'black', bottom: height * 0.42, tracking: -0.04, largest: 100 })
    );
  },
  label: cover => {
    const { width, height, palette, random } = cover;
    const icon = iconOf(cover);
    // The cover is filled with `deep`, so parts of the icon in that colour would vanish; here they
    // take the ground colour.
    const tint = { ...palette, deep: palette.ground };
    // Seven rows of five, with odd rows pushed along by about half a step. Index 7 is column 2 of
    // row 1: x is 290 + 72 - 12 = 350, y is 170, and the turn is 329 % 60 - 30 = -1 degree. The
    // turn comes from the index, so the pattern uses no random draws.
    const pattern = Array.from({ length: 35 }, (_, index) =>
      drawIcon(
        icon,
        tint,
        (index % 5) * 145 + (Math.floor(index / 5) % 2) * 72 - 12,
        Math.floor(index / 5) * 140 + 30,
        92,
        ((index * 47) % 60) - 30,
      ),
    ).join('');
    // At height 900 the label spans 243 to 621. The title is held between 265 and 607, inside the
    // ruled frame at the top and just about at its lower line, so change these offsets together.
    const [top, high] = [height * 0.27, height * 0.42];
    return (
      fillAll(cover, palette.deep) +
      pattern +
      rect(width * 0.15, top, width * 0.7, high, palette.ground) +
      rect(width * 0.15 + 12, top + 12, width * 0.7 - 24, high - 24, 'none', `stroke="${palette.ink}" stroke-width="2"`) +
      drawTitle(cover, {
        face: random.pick(['serif', 'book']),
        anchor: 'middle',
        top: top + 22,
        bottom: top + high - 14,
        left: width * 0.2,
        right: width * 0.8,
        align: 'center',
        largest: 66,
      })
    );
  },
  cutouts: cover => {
    const { width, height, palette, random } = cover;
    const colours = [palette.main, palette.accent, palette.deep];
    // Builds a leaf upwards from its foot at 0, 0, with lobes alternating left and right. Each
    // lobe is rotated about the stem at its own height, not about its centre, so both sides tilt
    // upwards as they spread. At size 150 the lobes sit from 22.5 to 142.5 above the foot.
    const leaf = (x: number, y: number, size: number, colour: string) => {
      const lobes = Array.from({ length: 5 }, (_, index) =>
        oval(
          ((index % 2) * 2 - 1) * size * 0.3,
          -size * (0.15 + index * 0.2),
          size * 0.34,
          size * 0.11,
          colour,
          `transform="rotate(${(index % 2 ? -1 : 1) * 28} 0 ${-size * (0.15 + index * 0.2)})"`,
        ),
      ).join('');
      // Turning the whole group about the foot keeps the lobes attached to the stem.
      return group(lobes + oval(0, -size * 0.5, size * 0.1, size * 0.62, colour), { x, y, turn: random.int(-60, 60) });
    };
    // Two columns and three rows fill the lower 60 percent. Tiles are one unit larger than their
    // step, so neighbours overlap and no hairline shows between them. Should the palette give a
    // leaf the same colour as its tile, the leaf falls back to the ground colour.
    const tiles = Array.from({ length: 6 }, (_, index) => {
      const [x, y] = [(index % 2) * (width / 2), height * 0.4 + Math.floor(index / 2) * height * 0.2];
      const own = colours[(index + Math.floor(index / 2)) % 3]!;
      const other = [palette.ground, colours[(index + 1) % 3]!, palette.ground][index % 3]!;
      return (
        rect(x, y, width / 2 + 1, height * 0.2 + 1, own) +
        leaf(x + width / 4, y + height * 0.165, 150, own === other ? palette.ground : other)
      );
    });
    return (
      fillAll(cover, palette.ground) + tiles.join('') + drawTitle(cover, { face: random.pick(['heavy', 'serif']), bottom: height * 0.385 })
    );
  },
  // Two branches grow in from opposite edges with their two blossom colours swapped. Both start 16
  // units outside the cover, which hides the cut ends.
  bloom: cover => {
    const { width, height, palette, random } = cover;
    const bark = palette.main;
    return (
      fillAll(cover, palette.ground) +
      drawBranch(random, bark, palette.accent, palette.deep, -16, height * 0.52, 560, false) +
      drawBranch(random, bark, palette.deep, palette.accent, width + 16, height * 0.66, 460, true) +
      drawTitle(cover, { face: 'book', bottom: height * 0.5, align: 'right', largest: 70 })
    );
  },
  table: cover => {
    const { width, height, palette, random } = cover;
    // The table top begins here, and the icon is placed 44 higher so that it seems to stand on it.
    // Its main colour is replaced because the table is painted in `main`. The shadow must come
    // between table and icon, and slants down to the right.
    const y = height * 0.72;
    return (
      fillAll(cover, palette.deep) +
      rect(0, y, width, height - y, palette.main) +
      path(`M${width * 0.42} ${y + 40}h${width * 0.2}l${width * 0.4} 120H${width * 0.6}z`, '#1a1020', 'opacity=".22"') +
      drawIcon(iconOf(cover), { ...palette, main: palette.ground }, width * 0.5, y - 44, 230) +
      drawTitle(cover, {
        face: random.pick(['hand', 'serif']),
        fill: inkOn(palette.deep, palette),
        bottom: height * 0.46,
        align: 'center',
        largest: 88,
      })
    );
  },
  painted: cover => {
    const { width, height, random } = cover;
    const light = LIGHTS[random.pick(['rose', 'sea', 'sand', 'dawn', 'teal', 'noon', 'violet', 'forest'] as const)];
    // Panel and lettering swap the same two colours, so whichever way this falls the title
    // contrasts with its panel. The title's limits lie within the panel on all four sides; widen
    // both together.
    const isDark = random.chance(0.5);
    const panel = isDark ? light[0] : '#fbf8f1';
    return (
      drawGround(random.pick(['paint', 'smoke'] as const), light, cover) +
      rect(width * 0.12, height * 0.16, width * 0.76, height * 0.42, panel) +
      drawTitle(cover, {
        face: 'serif',
        anchor: 'middle',
        top: height * 0.18,
        bottom: height * 0.57,
        left: width * 0.17,
        right: width * 0.83,
        fill: isDark ? '#fbf8f1' : light[0],
        largest: 66,
      })
    );
  },
  profile: cover => {
    const { height, palette, random } = cover;
    // The outline is drawn in a space 870 high whose neck reaches the bottom. It is moved down by
    // `height - 870`, 30 on a cover of 900, so the neck meets the lower edge whatever the height.
    // It serves as a clip: scenery, tree and birds show only inside the head.
    const head =
      'M300 860C304 780 330 742 390 730 440 722 452 700 446 660 478 652 470 630 462 618 478 606 472 596 464 586 486 574 476 556 500 548 512 540 488 500 474 468 480 430 470 372 420 330 360 286 250 290 198 352 150 412 152 500 196 566 226 612 226 690 190 752 150 800 90 820 40 870z';
    const light = LIGHTS[random.pick(['dusk', 'sea', 'forest', 'violet', 'dawn'] as const)];
    // The title uses the first shade of the light, so a ground that isn't pale enough gives way to
    // a fixed cream.
    const paper = lightness(palette.ground) > 0.55 ? palette.ground : '#f3efe6';
    return (
      fillAll(cover, paper) +
      `<clipPath id="head"><path d="${head}" transform="translate(20 ${height - 870})"/></clipPath><g clip-path="url(#head)">${drawGround(random.pick(['mountains', 'sea', 'space', 'forest'] as const), light, cover)}${drawTree(random, light[0], 330, height * 0.96, 420)}${drawBirds(random, light[4], 330, height * 0.52, 80)}</g>` +
      drawTitle(cover, { face: 'serif', fill: light[0], bottom: height * 0.32, largest: 76 })
    );
  },
  portrait: cover => {
    const { width, height, palette, cast, random } = cover;
    // The person is reduced to this dark and a pale tone, taken from the ground if that is light
    // and from the ink otherwise. The band behind starts at 0.36 of the height, just below the
    // title's limit of 0.35; it runs past the bottom, where the viewBox cuts it.
    const dark = nightOf(palette);
    return (
      fillAll(cover, palette.deep) +
      rect(0, height * 0.36, width, height, palette.accent) +
      inTwoColours(
        drawPerson(
          { ...cast[0], mood: 'lowered' },
          { x: width * random.pick([0.36, 0.64]), y: height * 0.64, scale: 1.9, lean: random.int(-10, 10) },
        ),
        dark,
        blend(lightness(palette.ground) > 0.5 ? palette.ground : palette.ink, '#ffffff', 0.4),
      ) +
      drawTitle(cover, { face: 'serif', fill: inkOn(palette.deep, palette), bottom: height * 0.35, largest: 72 })
    );
  },
  lines: cover => {
    const { width, height, palette, random } = cover;
    // Each wave is closed down to the bottom and filled with the ground colour, so it hides what
    // lies behind it. That makes the order matter: from the top down, nearer waves cover farther
    // ones. Peaks wander between 180 and 420 across, and waves 2, 8, 14 and 20 get the accent.
    const waves = Array.from({ length: 26 }, (_, index) => {
      const y = height * 0.42 + index * 21;
      const peak = width * (0.3 + 0.4 * Math.abs(Math.sin(index * 0.35 + random.next() * 0.3)));
      return path(
        `M0 ${y}C${peak - 150} ${y} ${peak - 80} ${y - random.int(30, 130)} ${peak} ${y - random.int(20, 110)}S${peak + 140} ${y} ${width} ${y}V${height}H0z`,
        palette.ground,
        `stroke="${index % 6 === 2 ? palette.accent : palette.ink}" stroke-width="3"`,
      );
    });
    return (
      fillAll(cover, palette.ground) +
      waves.join('') +
      drawTitle(cover, { face: random.pick(['thin', 'book']), bottom: height * 0.36, largest: 74 })
    );
  },
} satisfies Record<string, Design>;

/**
 * Picks from the complete icon set, where `iconOf` keeps to a short list.
 */
export const anyIcon = ({ icon, random }: Cover) => icon ?? random.pick(Object.keys(ICONS));
