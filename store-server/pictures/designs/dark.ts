/*
 * Builds thriller covers from flat shapes and dark figures, painted from back to front with the
 * title on top. Most of the care goes into contrast: colours are tested for lightness, or for
 * being equal, before a figure or title is placed on them. Clips and nested svg elements crop
 * faces to a paper strip or a photo. Positions mix shares of the height with fixed units, so a
 * change should be tried on covers of different proportions.
 */
import { lightness } from '../colour.ts';
import { drawTitle, footShade, headShade, MARGIN, type Design } from '../cover.ts';
import { drawGround, LIGHTS } from '../grounds.ts';
import { drawIcon } from '../icons.ts';
import { drawPerson } from '../people/figure.ts';
import { circle, inTwoColours, line, path, rect } from '../shapes.ts';
import { drawTree, drawWalker } from '../silhouettes.ts';

const WHITE = '#ffffff';

/** Covers for thrillers. */
export const DARK_DESIGNS = {
  door: cover => {
    const { width, height, palette, random } = cover;
    // The door starts at 0.3 to 0.6 of the width and is 0.22 wide, so it stays inside the cover.
    // Its light widens towards the viewer: with x at 240 and a width of 132, the floor edge 240 to
    // 372 becomes 120 to 552 at the bottom. The figure stands in that light, hence a colour chosen
    // against `main`, with near-black if `main` equals the ground.
    const [x, top, floor, wide] = [width * (0.3 + random.next() * 0.3), height * 0.44, height * 0.78, width * 0.22];
    return (
      rect(0, 0, width, height, palette.ground) +
      rect(0, floor, width, height - floor, palette.deep) +
      path(`M${x} ${floor}h${wide}l${width * 0.3} ${height - floor}h${-wide - width * 0.5}z`, palette.main, 'opacity=".9"') +
      rect(x, top, wide, floor - top, palette.main) +
      drawWalker(
        random.pick(['coat', 'child', 'dress']),
        palette.ground === palette.main ? '#111' : lightness(palette.main) > 0.4 ? '#15121a' : palette.ground,
        x + wide / 2,
        floor + 20,
        220,
      ) +
      drawTitle(cover, { face: 'heavy', bottom: height * 0.41 })
    );
  },
  windows: cover => {
    const { width, height, palette, random } = cover;
    const [columns, rows] = [random.int(4, 6), 10];
    // Row and column of the one lit window, folded into an index. With five columns, 2 * 5 + 3 =
    // 13 is row 2, column 3. The ranges keep it out of the top row and both outer columns.
    const lit = columns * random.int(1, 4) + random.int(1, columns - 2);
    const cell = (width - MARGIN * 2) / columns;
    const panes = Array.from({ length: columns * rows }, (_, index) => {
      const [x, y] = [MARGIN + (index % columns) * cell, height * 0.36 + Math.floor(index / columns) * cell * 0.94];
      const pane = rect(
        x + 8,
        y,
        cell - 16,
        cell * 0.7,
        index === lit ? palette.accent : random.chance(0.12) ? palette.main : palette.deep,
      );
      // The feet reach 0.8 of a cell, below the pane's edge at 0.7 but above the next row at 0.94,
      // so panes painted later don't cover the figure.
      return index === lit ? pane + drawWalker('coat', '#120e14', x + cell / 2, y + cell * 0.8, cell * 0.74) : pane;
    });
    return rect(0, 0, width, height, palette.ground) + panes.join('') + drawTitle(cover, { face: 'black', bottom: height * 0.34 });
  },
  torn: cover => {
    const { width, height, palette, cast, random } = cover;
    const y = height * random.pick([0.3, 0.36]);
    // A ragged edge of 25 points from left to right, each up to 14 above or below `base`. Each
    // call draws new random numbers, so the result has to be kept if the same edge is needed
    // twice.
    const tear = (base: number) =>
      Array.from({ length: 25 }, (_, index) => `L${(index * width) / 24} ${base + random.int(-14, 14)}`).join('');
    // The outline runs right along the upper tear and back along the lower one, so the lower
    // points must be reversed or the strip would cross itself. Splitting 'L0 5L25 8' gives an
    // empty piece, '0 5' and '25 8'; the empty one is dropped, and the others return as 'L25 8L0
    // 5'. One string then serves as clip, shadow and paper edge, which keeps all three in line.
    const strip = `M0 ${y - 96}${tear(y - 96)}L${width} ${y + 100}${tear(y + 100)
      .split('L')
      .toReversed()
      .filter(Boolean)
      .map(point => `L${point}`)
      .join('')}z`;
    return (
      rect(0, 0, width, height, palette.ground) +
      `<clipPath id="tear">${path(strip, '#000')}</clipPath>` +
      path(strip, '#00000055', 'transform="translate(0 12)"') +
      `<g clip-path="url(#tear)">${rect(0, 0, width, height, '#d9d5cc')}${inTwoColours(drawPerson({ ...cast[0], mood: 'stern', turn: 0.2, glasses: false }, { x: width / 2, y: y - 24, scale: 5.2, lean: -4 }), '#131217', '#ece8df')}</g>` +
      line(strip, '#f7f4ec', 6) +
      drawTitle(cover, { face: 'heavy', anchor: 'bottom', top: y + 130, isPoster: true, largest: 128 })
    );
  },
  noir: cover => {
    const { width, height, palette, random } = cover;
    const light = LIGHTS[random.pick(['grey', 'teal', 'ember'] as const)];
    // One choice moves both shade and title to the same half, so the lettering lies on the
    // darkened part.
    const isHigh = random.chance(0.5);
    // An accent too light to read as a strong colour is replaced by a fixed red. Only a high title
    // uses it, and on the ember light that title is white too.
    const red = lightness(palette.accent) < 0.6 ? palette.accent : '#e23c2e';
    return (
      drawGround(random.pick(['rain', 'lights', 'forest'] as const), light, cover) +
      drawWalker(random.pick(['coat', 'child', 'dress']), '#08080a', width * (0.3 + random.next() * 0.4), height * 0.98, 330) +
      (isHigh ? headShade(cover, '#08080a', 0.6, 0.85) : footShade(cover, '#08080a', 0.4, 0.8)) +
      drawTitle(cover, {
        face: 'black',
        anchor: isHigh ? 'top' : 'bottom',
        top: isHigh ? cover.head : height * 0.5,
        bottom: isHigh ? height * 0.5 : cover.foot,
        isPoster: true,
        largest: 170,
        fill: isHigh && light !== LIGHTS.ember ? red : WHITE,
      })
    );
  },
  board: cover => {
    const { width, height, palette, random, icon, cast } = cover;
    const spots = [
      [0.22, 0.14],
      [0.72, 0.2],
      [0.3, 0.44],
      [0.78, 0.46],
    ] as const;
    // Photos, thread and pins share these rounded points, so the thread passes through each pin.
    const pins = spots.map(([x, y]) => [Math.round(width * x), Math.round(height * y)] as const);
    // The order of `spots` decides the contents: the work's icon or a key, two people, then a
    // window. People get 66 as their y and icons 74, measured from the pin.
    const photos = pins.map(([x, y], index) => {
      const inside =
        index === 1
          ? drawPerson({ ...cast[0], mood: 'stern' }, { x: 0, y: 66, scale: 0.66 })
          : index === 2
            ? drawPerson({ ...cast[1], mood: 'calm' }, { x: 0, y: 66, scale: 0.66 })
            : drawIcon(index ? 'window' : (icon ?? 'key'), { ...palette, deep: '#cfc8b8' }, 0, 74, 100);
      // The origin is the pin, so a photo swings around it when rotated. The inner svg crops the
      // picture to 128 by 136. On a cover of 900 the lowest pin is at 414 and its photo ends near
      // 590, just above the dark band at 594.
      return `<g transform="translate(${x} ${y}) rotate(${random.int(-9, 9)})">${rect(-76, -10, 152, 186, '#f6f1e4')}<svg x="-64" y="4" width="128" height="136" viewBox="-64 4 128 136">${rect(-64, 4, 128, 136, '#b9b2a2')}${inTwoColours(inside, '#1b1a1e', '#e9e2d2')}</svg></g>`;
    });
    return (
      rect(0, 0, width, height, lightness(palette.ground) > 0.5 ? '#8a6a4a' : palette.deep) +
      photos.join('') +
      line(`M${pins.map(pin => pin.join(' ')).join('L')}`, '#e0312b', 5) +
      pins.map(([x, y]) => circle(x, y, 10, '#e0312b')).join('') +
      rect(0, height * 0.66, width, height * 0.34, '#121116') +
      drawTitle(cover, { face: 'heavy', anchor: 'middle', top: height * 0.665, fill: WHITE, largest: 86 })
    );
  },
  // Trees and child share one silhouette colour, dark against either ground. The trees lose a
  // tenth of the height each, 0.62, 0.52 and 0.42, and start 10 below the edge so that their feet
  // are cut off.
  wood: cover => {
    const { width, height, palette, random } = cover;
    return (
      rect(0, 0, width, height, palette.ground) +
      circle(width / 2, height * 0.64, width * 0.4, palette.accent) +
      [0.1, 0.86, 0.42]
        .map((x, index) =>
          drawTree(
            random,
            lightness(palette.ground) > 0.5 ? palette.main : '#08070a',
            width * x,
            height + 10,
            height * (0.62 - index * 0.1),
          ),
        )
        .join('') +
      drawWalker('child', lightness(palette.ground) > 0.5 ? palette.main : '#08070a', width * 0.6, height * 0.93, 130) +
      drawTitle(cover, { face: 'serif', bottom: height * 0.4, align: 'center' })
    );
  },
  bars: cover => {
    const { width, height, palette, random, icon } = cover;
    // Bars are 30 thick on a step of 54, with random lengths from 35 percent of the width; bars 2,
    // 6 and 10 are accents. The disc in the ground colour is painted after them to clear a space
    // for the icon, whose `deep` and `ink` are changed to suit that space.
    const stripes = Array.from({ length: 11 }, (_, index) =>
      rect(
        0,
        height * 0.36 + index * 54,
        width * (0.35 + random.next() * 0.65),
        30,
        index % 4 === 2 ? palette.accent : palette.main,
        'opacity=".94"',
      ),
    );
    return (
      rect(0, 0, width, height, palette.ground) +
      stripes.join('') +
      circle(width * 0.68, height * 0.66, 128, palette.ground) +
      drawIcon(
        icon ?? random.pick(['key', 'letter', 'moon']),
        { ...palette, deep: palette.ground, ink: palette.main },
        width * 0.68,
        height * 0.66,
        170,
        random.int(-14, 14),
      ) +
      drawTitle(cover, { face: 'black', bottom: height * 0.345, tracking: -0.03 })
    );
  },
} satisfies Record<string, Design>;
